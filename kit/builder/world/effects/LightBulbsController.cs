namespace Modules.Builder;

/// <summary>Lets all lamps below pulse one after another, from left to right.</summary>
public sealed class LightBulbsController : Component
{
    private const string HaloEnding = "_halo";
    private const float Swells = 0.8f;
    private const float NextAfter = 0.25f * 2 * Swells;

    private Transform[] bulbHalos = [];

    protected override void Created()
    {
        var all = new List<Transform>();
        GetBelow(all);
        bulbHalos =
        [
            .. all.Where(static place => place.Name.EndsWith(HaloEnding, StringComparison.OrdinalIgnoreCase))
                .OrderBy(halo => Transform.PointToLocal(halo.Position).X),
        ];
    }

    protected override void Enabled()
    {
        for (int i = 0; i < bulbHalos.Length; i++)
        {
            var halo = bulbHalos[i];
            halo.LocalScale = Vector3.One;
            halo.ScaleTo(1.6f, Swells, Ease.OutQuad).Then().ScaleTo(1, Swells, Ease.InQuad).Loops().Tag(this).EndsWith(this).JumpTo(i * NextAfter);
        }
    }

    protected override void Disabled() => Tweens.Kill(this);
}
