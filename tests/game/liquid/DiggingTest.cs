using Modules.Sound;
using Quellan.Sand;

namespace Tests.Game.Liquids;

public sealed class DiggingTest : EngineTest
{
    private readonly GameManager table = Assets.Load<GameManager>("Scenes/Table")!.Copy();

    [Fact]
    public void It_is_heard_only_while_the_hand_moves()
    {
        Assets.Load<SoundManager>("Prefabs/Sound/SoundManager")!.Copy();
        Assets.Load<SceneObject>("Prefabs/Mechanics/Sand")!.Copy(table.GameRoot);
        var loop = World.First<AudioSource>()!;
        for (int strokes = 0; strokes < 2; strokes++)
        {
            for (int i = 0; i < 20; i++)
                Hold(i * 0.2f, -strokes * 3);
            Assert.True(loop.IsPlaying);
            for (int i = 0; i < 20; i++)
                Hold(3.8f, -strokes * 3);
            Assert.False(loop.IsPlaying);
        }
    }

    private void Hold(float x, float y)
    {
        Pointer.Report(table.GameCamera.WorldToScreen(new Vector3(x, y, 0)).Flat, true);
        Frame(0.02);
    }
}
