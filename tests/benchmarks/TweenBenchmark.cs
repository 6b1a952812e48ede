namespace Benchmarks;

/// <summary>What a frame costs while much is on its way.</summary>
internal static class TweenBenchmark
{
    public static void Run()
    {
        for (int i = 0; i < 1000; i++)
        {
            var thing = new SceneObject("thing").Transform;
            switch (i % 4)
            {
                case 0:
                    thing.MoveTo(new Vector3(i, 1, 2), 1, Ease.InOutSine).Loops(kind: LoopKind.ThereAndBack);
                    break;
                case 1:
                    thing.LocalTurnTo(new Vector3(0, 0, 90), 1).Loops();
                    break;
                case 2:
                    thing.ScaleTo(2, 0.7f, Ease.OutElastic).Loops();
                    break;
                default:
                    Tween.Value(0f, 1f, 1, static _ => { }).Loops();
                    break;
            }
        }
        Measure.Print("1,000 running tweens", Measure.Nanoseconds(static () => FrameLoop.Run(1 / 60.0), 500) / 1e6, 0.3, "ms per frame");
        Measure.Print("their memory", Measure.Bytes(static () => FrameLoop.Run(1 / 60.0)), 0, "bytes per frame");
        Runtime.Reset();
    }
}
