namespace Kvor.Services;

/// <summary>Slows the whole game down for a moment: <c>new SlowMotionHelper(time).Run()</c>.</summary>
public sealed class SlowMotionHelper(ITimeService timeService)
{
    public const float SetDuration = 0.2f;

    private const float SlowScale = 0.3f;
    private const float HoldSeconds = 0.3f;
    private const float StepLength = 0.02f;

    /// <param name="setDuration">How long each change of speed takes. It counts on game time, and so slows itself.</param>
    public void Run(float setDuration = SetDuration) =>
        ScaleTo(SlowScale, setDuration).Wait(HoldSeconds).Then(ScaleTo(1, setDuration)).Tag(this);

    /// <summary>Full speed at once.</summary>
    public void Clear()
    {
        Tweens.Kill(this);
        SetTimeScale(1);
    }

    public void SetTimeScale(float scale)
    {
        timeService.TimeScale = scale;
        timeService.FixedDeltaTime = scale * StepLength;
    }

    private Tween ScaleTo(float scale, float seconds) => Tween.To(() => timeService.TimeScale, SetTimeScale, scale, seconds);
}
