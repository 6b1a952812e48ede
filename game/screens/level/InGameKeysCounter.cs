namespace Kvor.Gui;

/// <summary>As many places as a chest room takes keys. Each key flies to the first empty one.</summary>
public sealed class InGameKeysCounter : InGameFakeCounter
{
    [Authored] private InGameKeyItem[] keyItems;

    /// <summary>Glints where a key has arrived.</summary>
    [Authored] private ParticleEffect? vfx;

    public override Vector2 FlyTarget => AtHome(Place(Value).FlyTarget);

    protected override int Most => keyItems.Length;

    protected override void UpdateGraphics()
    {
        for (int i = 0; i < keyItems.Length; i++)
            keyItems[i].IsFilled = i < Value;
    }

    protected override void ShowIncreaseAnimation(int increment)
    {
        var place = Place(Value - 1);
        place.AnimatedFill(Hide);
        if (vfx is null)
            return;
        vfx.Transform.Position = place.FlyTarget;
        vfx.Play();
    }

    /// <summary>One key too many flies to the last.</summary>
    private InGameKeyItem Place(int index) => keyItems[Math.Min(index, keyItems.Length - 1)];
}
