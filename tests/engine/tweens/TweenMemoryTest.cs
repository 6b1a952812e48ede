/*
 * Starts twenty sets of looping moves and turn chains and one looping call, then requires that
 * running them for a hundred frames allocates zero bytes; the callbacks capture nothing.
 */
namespace Tests.Tweening;

public sealed class TweenMemoryTest : EngineTest
{
    [Fact]
    public void Running_tweens_allocate_nothing()
    {
        for (int i = 0; i < 20; i++)
        {
            var thing = new SceneObject("thing").Transform;
            thing.MoveTo(Vector3.One, 0.5f, Ease.OutBounce).Loops(kind: LoopKind.ThereAndBack);
            thing.LocalTurnTo(new Vector3(0, 0, 90), 0.7f).Then().ScaleTo(2, 0.1f).Then(static () => { }).Loops();
        }
        Tween.After(0.1f, static () => { }).Loops();
        Assert.Equal(0, BytesInHundredFrames());
    }
}
