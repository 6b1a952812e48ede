using static CharacterEmotionsSettings;
using Part = CharacterEmotionObjectType;

namespace Tests.Game.Characters;

/// <summary>Feelings on faces, and eyes that follow the finger.</summary>
public sealed class FacesTest : EngineTest
{
    private static readonly int main = Shader.Property("_MainTex");
    private static readonly int lid = Shader.Property("_Eyelid_tex");
    private static readonly int pupil = Shader.Property("_Pupil_tex");
    private static readonly int angle = Shader.Property("_RotationAngle");

    [Fact]
    public void Everybody_has_a_face_of_his_own()
    {
        var (glad, sad) = (Make("Bather"), Make("Bather"));
        glad.SetCharacterEmotion(EmotionType.Happy1);
        sad.SetCharacterEmotion(EmotionType.Lose1);
        Shows("Mouths/Grin", glad, "Mouth", main);
        Shows("Lids/Open", glad, "Left eye", lid);
        Shows("Mouths/Sad", sad, "Mouth", main);
        Shows("Lids/Sad", sad, "Left eye", lid);
        // Whatever she feels, her eyes keep their colour.
        Shows("Pupils/Moss", sad, "Right eye", pupil);

        // No feeling: what was drawn stays.
        glad.SetCharacterEmotion(EmotionType.None);
        Shows("Mouths/Grin", glad, "Mouth", main);
    }

    [Fact]
    public void Pictures_take_turns_until_something_else_is_felt()
    {
        var mouth = new MeshRenderer[] { Renderer(Make("Cook"), "Mouth") };
        Texture a = Mouth("Oh"), b = Mouth("Teeth"), c = Mouth("Yell");
        List<SpriteSwitchSettings> pictures = [Stays(a, 0), Stays(b, 0.5f), Stays(c, 0)];
        var settings = new CharacterEmotionsSettings(
            [],
            new() { [EmotionType.Norm1] = [new() { emotionObjectType = Part.Mouth, spritesSettings = pictures }] }
        );
        var playing = settings.SetSettingsByAnimationType(EmotionType.Norm1, new() { [Part.Mouth] = [.. mouth] }).Single();

        // A picture without time stays for one frame; one with time stays until it is over.
        var shown = new List<Texture?> { Now() };
        for (int i = 0; i < 6; i++)
        {
            playing.Update(0.25f);
            if (!playing.IsPlaying)
                playing.SwitchImage();
            shown.Add(Now());
        }
        Assert.Equal([a, b, b, c, a, b, b], shown);

        Assert.Empty(settings.SetSettingsByAnimationType(EmotionType.Norm2, []));
        new PlayingAnimationSettings([], [], isRandomSequence: true).SwitchImage();

        Texture? Now() => mouth[0].Material!.Properties.GetTexture(main);
        static SpriteSwitchSettings Stays(Texture sprite, float seconds) =>
            new() { emotionObjectType = Part.Mouth, sprite = sprite, switchDelay = seconds };
        static Texture Mouth(string name) => Assets.Load<Texture>("Textures/Faces/Mouths/" + name)!;
    }

    /// <summary>360 is the direction of rest; it is to the side that somebody faces.</summary>
    [Theory]
    [InlineData(SpawnSide.Left, -1, 0, 360)]
    [InlineData(SpawnSide.Left, 1, 0, 180)]
    [InlineData(SpawnSide.Left, 0, 1, 270)]
    [InlineData(SpawnSide.Left, 0, -1, 90)]
    [InlineData(SpawnSide.Right, -1, 0, 180)]
    [InlineData(SpawnSide.Right, 1, 0, 360)]
    [InlineData(SpawnSide.Right, 0, 1, 270)]
    [InlineData(SpawnSide.Right, 0, -1, 90)]
    public void Pupils_turn_by_the_way_to_the_finger(SpawnSide side, float x, float y, float expected)
    {
        var rest = SightController.DefaultSightDirection;
        Assert.Equal(expected, SightController.GetAngleBetweenVectors(rest, new Vector3(x, y, 0), side == SpawnSide.Right), 3);
    }

    [Fact]
    public void Eyes_follow_the_finger_while_it_drags()
    {
        var table = Assets.Load<GameManager>("Scenes/Table")!.Copy();
        Character left = Make("Plumber"), right = Make("Cook");
        left.Transform.Position = new Vector3(-8, 0, 0);
        right.Transform.Position = new Vector3(8, 0, 0);
        left.SetSide(SpawnSide.Right);
        right.SetSide(SpawnSide.Left);
        Frame();

        float height = left.HeadRoot.Position.Y;
        Drag(new Vector3(0, height - 5, 0));
        Assert.Equal((0, 0), (Turn(left), Turn(right)));
        // Between the two, at the height of their eyes: there they look anyway.
        Drag(new Vector3(0, height, 0));
        Assert.Equal((0, 0), (Angles.Difference(0, Turn(left)), Angles.Difference(0, Turn(right))), Near);
        // High above the left one.
        Drag(new Vector3(-8, height + 8, 0));
        Assert.Equal(270, Turn(left), 1f);
        Assert.InRange(Turn(right), 300, 350);
        Drag(new Vector3(0, height, 0), isHeld: false);
        Assert.Equal((0, 0), (Turn(left), Turn(right)));

        void Drag(Vector3 place, bool isHeld = true)
        {
            var seen = table.GameCamera.WorldToScreen(place);
            Pointer.Report(new Vector2(seen.X, seen.Y), isHeld);
            Frame();
        }

        static bool Near((float, float) a, (float, float) b) => MathF.Abs(a.Item1 - b.Item1) < 1 && MathF.Abs(a.Item2 - b.Item2) < 1;
        static float Turn(Character who) => Renderer(who, "Left eye").Material!.Properties.GetFloat(angle);
    }

    private static Character Make(string who) => Assets.Load<Character>("Prefabs/Characters/" + who)!.Copy();

    private static void Shows(string drawing, Character who, string part, int property) =>
        Assert.Same(Assets.Load<Texture>("Textures/Faces/" + drawing), Renderer(who, part).Material!.Properties.GetTexture(property));

    private static MeshRenderer Renderer(Character who, string part)
    {
        var all = new List<MeshRenderer>();
        who.GetBelow(all);
        return all.First(one => one.Name == part);
    }
}
