using Modules.Builder;

namespace Kvor.Town;

/// <summary>A piece of decoration that grows out of the ground like a spring.</summary>
public sealed class CustomDecorItem : DecorItem
{
    private const float Waits = 0.6f;
    private const float Grows = 0.7f;
    private const float Shrinks = 0.3f;

    /// <summary>Played whenever it comes or goes.</summary>
    [Authored] private ParticleEffect[] customShowVfx = [];

    /// <summary>What grows and shrinks.</summary>
    [Authored] private List<Transform> scaleItems = [];

    [Authored] private float effectDisappearTime = 0.5f;

    public override void OpenPreview()
    {
        SetActive(false);
        Grow();
    }

    public override void ClosePreview()
    {
        Tweens.Kill(this);
        Appear();
        foreach (var part in scaleItems)
            part.ScaleYTo(0, Shrinks).Tag(this).EndsWith(this);
        new Sequence().Wait(effectDisappearTime).Then(() => SetActive(false)).Tag(this).EndsWith(this);
    }

    public override void OpenVFXPlay()
    {
        SetActive(false);
        Grow();
    }

    private void Grow()
    {
        Tweens.Kill(this);
        foreach (var part in scaleItems)
            part.LocalScale = part.LocalScale with { Y = 0 };
        var sequence = new Sequence().Wait(Waits).Then(Appear);
        foreach (var part in scaleItems)
            sequence.At(Waits, part.ScaleYTo(1, Grows, Ease.OutBounce));
        sequence.Tag(this).EndsWith(this);
    }

    private void Appear()
    {
        SetActive(true);
        foreach (var effect in customShowVfx)
            effect.Play();
    }
}
