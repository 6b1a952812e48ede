using static CharacterEmotionsSettings;
using Part = CharacterEmotionObjectType;

/// <summary>
/// Feelings written as a table, one to a line: <c>Happy1: { eyes: Open, mouth: Grin, brows: Glad }</c>.
/// The words are drawings below <c>Textures/Faces</c>. Several take turns; open eyes blink by themselves.
/// </summary>
public sealed class Faces : Recipe<CharacterEmotionsSettings>
{
    private const string Shut = "Closed";

    [Authored] private Dictionary<EmotionType, Face> feelings;

    /// <summary>The shortest and the longest time from one blink to the next.</summary>
    [Authored] private Vector2 blinkPause = new(2, 5);

    [Authored] private float blinkSeconds = 0.12f;

    /// <summary>How long a mouth or a look stays, where several take turns.</summary>
    [Authored] private Vector2 turns = new(0.16f, 0.3f);

    protected override CharacterEmotionsSettings Make()
    {
        var still = new Dictionary<EmotionType, List<CharacterEmotionSettings>>();
        var moving = new Dictionary<EmotionType, List<CharacterEmotionAnimationSettings>>();
        foreach (var (feeling, face) in feelings)
        {
            still[feeling] =
            [
                new() { emotionObjectType = Part.Eyes, eyelidTexture = Lid(face.eyes[0]), pupilSize = face.pupil },
                new() { emotionObjectType = Part.Mouth, texture = Drawing("Mouths", face.mouth[0]) },
                new() { emotionObjectType = Part.Brows, texture = Drawing("Brows", face.brows) },
            ];
            moving[feeling] = [.. Moving(face)];
        }
        return new CharacterEmotionsSettings(still, moving);
    }

    private IEnumerable<CharacterEmotionAnimationSettings> Moving(Face face)
    {
        if (face.eyes.Length > 1)
            yield return new() { emotionObjectType = Part.Eyes, spritesSettings = [.. face.eyes.Select(name => Eyes(name, turns))] };
        else if (face.eyes[0] is not (Shut or "Happy"))
            yield return new()
            {
                emotionObjectType = Part.Eyes,
                spritesSettings = [Eyes(face.eyes[0], blinkPause), Eyes(Shut, new Vector2(blinkSeconds))],
            };
        if (face.mouth.Length > 1)
            yield return new() { emotionObjectType = Part.Mouth, spritesSettings = [.. face.mouth.Select(Mouth)] };
    }

    private static SpriteSwitchSettings Eyes(string name, Vector2 stays) =>
        new() { emotionObjectType = Part.Eyes, eyelidSprite = Lid(name), isRandomDelay = true, switchDelayRange = stays };

    private SpriteSwitchSettings Mouth(string name) =>
        new() { emotionObjectType = Part.Mouth, sprite = Drawing("Mouths", name), isRandomDelay = true, switchDelayRange = turns };

    private static Texture Lid(string name) => Drawing("Lids", name);

    private static Texture Drawing(string kind, string name) =>
        Assets.Load<Texture>($"Textures/Faces/{kind}/{name}")
        ?? throw new FormatException($"There is no drawing '{name}' in Textures/Faces/{kind}.");

    /// <summary>One feeling.</summary>
    public sealed class Face
    {
        public string[] eyes = ["Open"];
        public string[] mouth = ["Smile"];
        public string brows = "Calm";

        /// <summary>Pupils shrink with fear.</summary>
        public float pupil = 1;
    }
}
