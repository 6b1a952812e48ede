using Kvor.Services;

namespace Kvor.Gui;

/// <summary>Coins that are heard. A handful that still flies when the next one starts is there at once.</summary>
public sealed class CoinsFlightController : Modules.UiKit.CoinsFlightController
{
    [Service] private ISoundsService sounds;

    public CoinsFlightController()
        : base(7) { }

    public bool IsAnimating() => Tweens.Any(this);

    public override void ProcessCoinsAnimation(Transform startTransform, Action? onFinished)
    {
        Tweens.Complete(this);
        // The catalogue writes this key's first letter as the Cyrillic one.
        sounds.Play("сoins_&_key_flying_add_collect");
        base.ProcessCoinsAnimation(startTransform, onFinished);
    }

    /// <summary>Whoever waits for the coins still sees them.</summary>
    protected override void Land(List<SceneObject> coins, Action? onFinished)
    {
        onFinished?.Invoke();
        base.Land(coins, null);
    }
}
