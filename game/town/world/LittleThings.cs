using Modules.Builder;

namespace Kvor.Town;

/// <summary>
/// The small spots and decorations of a place. From far the whole town is in the picture, and each of them costs as much as a house:
/// so they sink into the ground at its upper and lower edge, and come up when the player comes by.
/// </summary>
public sealed class LittleThings : Component
{
    /// <summary>From the middle of the picture, in heights of the usual one: from near the place's own middle may lie outside.</summary>
    private const float SeenWithin = 0.3f;

    private const float Seconds = 0.25f;

    [Authored] private Transform[] others = [];

    private readonly List<(Transform Thing, Vector3 Size)> things = [];
    private BuilderController town = null!;
    private bool areSeen = true;

    protected override void Created()
    {
        town = GetAbove<BuilderController>(evenInactive: true)!;
        var plots = new List<CustomItemGroup>();
        GetBelow(plots, evenInactive: true);
        // Only the pieces of a decoration: the place from which the camera shows them stays where it is.
        var pieces = new List<DecorItem>();
        GetBelow(pieces, evenInactive: true);
        things.AddRange(
            plots.Where(static plot => plot.IsSmall).Select(static plot => plot.Looks)
                .Concat(pieces.Select(static piece => piece.Transform))
                .Concat(others)
                .Select(static thing => (thing, thing.LocalScale))
        );
    }

    /// <summary>When the town is shown, all is as it should be already.</summary>
    protected override void Enabled() => Show(IsNear, 0);

    protected override void Update()
    {
        if (areSeen != IsNear)
            Show(!areSeen, Seconds);
    }

    private bool IsNear =>
        MathF.Abs(town.BuilderCamera.WorldToViewport(Transform.Position).Y - 0.5f) * town.BuilderCamera.OrthographicSize
        < SeenWithin * CustomBuilderCameraController.SizeNormal;

    private void Show(bool isSeen, float seconds)
    {
        areSeen = isSeen;
        Tweens.Kill(this);
        foreach (var (thing, size) in things)
        {
            if (isSeen)
                thing.Owner.IsActive = true;
            thing.ScaleTo(isSeen ? size : Vector3.Zero, seconds, isSeen ? Ease.OutBack : Ease.InQuad).Then(() => thing.Owner.IsActive = isSeen).Tag(this).EndsWith(this);
        }
    }
}
