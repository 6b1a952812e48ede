namespace Quellan.Pipes;

/// <summary>The body of a hose: a chain of nodes that swings behind its head, drawn as one smooth curve.</summary>
public sealed class ElasticRopeController : Component
{
    [Authored]
    private Transform firstPoint;

    [Authored]
    private Transform firstDirection;

    [Authored]
    private Transform lastPoint;

    [Authored]
    private Transform lastDirection;

    [Authored]
    private Material material;

    private readonly List<Vector4> splinePoints = [];
    private Action<float>? connectorPlacement;

    /// <summary>The hose's own copy: what flows in it is written here.</summary>
    public Material Material => material;

    /// <summary>The curve now, seen from the hose's place.</summary>
    public List<Vector4> SplinePoints => splinePoints;

    public float SplineLength { get; private set; }

    /// <summary>How deep the hose lies.</summary>
    public float CurrentZPos { get; set; }

    /// <summary>Who keeps the free end at the hose's depth. The first one stays.</summary>
    public Action<float>? FreeConnectorPlacement
    {
        get => connectorPlacement;
        set => connectorPlacement ??= value;
    }

    /// <summary>Puts the hose in its place in the order of drawing; 0 is in front.</summary>
    public void UpdateZPos(int hoseIndex) => CurrentZPos = (hoseIndex + 1) * 2;

    /// <summary>Pulled to its full length, a hose trembles.</summary>
    public void SetTensionTweenState(bool isEnabled) { }
}
