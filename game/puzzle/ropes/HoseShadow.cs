namespace Quellan.Pipes;

/// <summary>
/// Hoses lie at many depths so that one covers the other, but the player sees all of them hang on one wall. So do their shadows.
/// A hose that is taken in hand comes off the wall, and its shadow glides away from it.
/// </summary>
public sealed class HoseShadow : Component
{
    /// <summary>Of a hose's depth, how much the lamp sees.</summary>
    [Authored] private float share = 0.5f;

    /// <summary>Farther away than this it would lie in the wall.</summary>
    [Authored] private float farthest = 3;

    /// <summary>Seconds in which half of the way between the two is done.</summary>
    [Authored] private float glide = 0.05f;

    private readonly List<Renderer> parts = [];
    private CorrugatedHose? hose;
    private ElasticRopeController rope = null!;
    private float shown;

    protected override void Created()
    {
        hose = Get<CorrugatedHose>();
        rope = Get<ElasticRopeController>() ?? throw new InvalidOperationException($"{this} stands on no rope.");
    }

    protected override void Started() => shown = Depth;

    protected override void LateUpdate()
    {
        float target = Depth;
        shown = target + (shown - target) * MathF.Pow(0.5f, Time.Frame / glide);
        Transform.GetBelow(parts);
        foreach (var part in parts)
            part.ShadowLift = (part == rope.Body ? Transform.Position.Z + rope.CurrentZPos : part.Transform.Position.Z) - shown;

        // The fixed end comes to the front in its socket, and the shadow of both stays on the pipe's.
        StayOnPipe(hose?.FixedConnector);
        StayOnPipe(hose?.FixedConnector?.ToPipeConnector);
    }

    private float Depth => Math.Clamp((Transform.Position.Z + rope.CurrentZPos) * share, 0, farthest);

    private void StayOnPipe(HoseConnector? end)
    {
        if (!end.Exists())
            return;
        end.GetBelow(parts);
        foreach (var part in parts)
            part.ShadowLift = end.Transform.Position.Z;
    }
}
