namespace Modules.UiKit;

/// <summary>Brings the parts of a screen one after another, takes them away, and keeps some moving between.</summary>
public class DynamicElementsSequence : UiItemTransition
{
    [Authored] private bool canPlayShowDynamic = true;
    [Authored] private float showDelay;
    [Authored] private List<DynamicElementDelay> showDynamicElementDelays = [];

    [Authored] private bool canPlayHideDynamic = true;
    [Authored] private float hideDelay;
    [Authored] private List<DynamicElementDelay> hideDynamicElementDelays = [];

    [Authored] private bool canPlayIdleDynamic = true;
    [Authored] private float idleDelay;
    [Authored] private List<DynamicElementDelay> idleDynamicElementDelays = [];

    [Authored] private bool canUseFade;
    [Authored] private float fadeTime;
    [Authored] private float hideFadeDelay;
    [Authored] private CanvasGroup? canvasGroup;

    public override void PlayShowTransition()
    {
        // A fade that was still to come would take away what is shown again.
        Tweens.Kill(this);
        float delay = 0;
        if (canPlayShowDynamic)
        {
            delay = CalculateSequenceDelay(showDynamicElementDelays, showDelay);
            RunSequence(showDynamicElementDelays, showDelay);
        }
        if (canUseFade)
        {
            ShowFadeTransition();
            delay = Math.Max(delay, fadeTime);
        }
        if (canPlayIdleDynamic)
            RunSequence(idleDynamicElementDelays, idleDelay);
        ReportAfter(delay, OnShown);
    }

    public override void PlayHideTransition()
    {
        Tweens.Kill(this);
        float delay = 0;
        if (canPlayHideDynamic)
        {
            delay = CalculateSequenceDelay(hideDynamicElementDelays, hideDelay);
            RunSequence(hideDynamicElementDelays, hideDelay);
        }
        if (canUseFade)
        {
            Tween.After(hideFadeDelay, HideFadeTransition).For(this).EndsWith(this);
            delay = Math.Max(delay, fadeTime + hideFadeDelay);
        }
        StopSequence();
        ReportAfter(delay, OnHidden);
    }

    /// <summary>Each begins at its start after its own delay and the list's.</summary>
    public float RunSequence(List<DynamicElementDelay> elements, float sequenceDelay)
    {
        foreach (var element in elements)
            element.animationTween.StartAnimationFromStartValue().Loops(element.loops).Delayed(element.delay + sequenceDelay);
        return 0;
    }

    /// <summary>Ends what came and what moves between. What goes has its own elements.</summary>
    public void StopSequence()
    {
        foreach (var element in showDynamicElementDelays)
            element.animationTween.Stop();
        foreach (var element in idleDynamicElementDelays)
            element.animationTween.Stop();
    }

    protected override void Created()
    {
        foreach (var element in showDynamicElementDelays.Concat(hideDynamicElementDelays).Concat(idleDynamicElementDelays))
            element.animationTween.Initialize();
    }

    protected virtual void ShowFadeTransition() => Fade(1);

    protected virtual void HideFadeTransition() => Fade(0);

    /// <summary>Until the last has arrived; those that never end don't count.</summary>
    protected virtual float CalculateSequenceDelay(List<DynamicElementDelay> elements, float sequenceDelay) =>
        elements
            .Where(static element => element.loops >= 1)
            .Select(element => element.delay + sequenceDelay + element.animationTween.FullDuration * element.loops)
            .DefaultIfEmpty()
            .Max();

    /// <summary>The end is told once, when the longest is over: a fade that told it too would switch off what was shown again.</summary>
    private void ReportAfter(float delay, Action tell) => Tween.After(delay, tell).For(this).EndsWith(this);

    private void Fade(float alpha) => canvasGroup?.FadeTo(alpha, fadeTime).Unscaled().For(this).EndsWith(this);

    /// <param name="loops">How often it moves; less than none is for ever.</param>
    public sealed record DynamicElementDelay(DynamicElement animationTween, float delay = 0, int loops = 1);
}
