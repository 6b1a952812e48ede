namespace Quellan.Pipes;

/// <summary>
/// The body of a hose: a chain of nodes that swings behind its head, drawn as one smooth curve.
/// Nodes and curve are seen from the hose's place; its turn and size don't count.
/// </summary>
public sealed partial class ElasticRopeController : Component
{
    // ---- where it begins and ends, and the handles that say in which direction

    [field: Authored] public Transform FirstPoint { get; }
    [field: Authored] public Transform FirstDirection { get; }
    [field: Authored] public Transform LastPoint { get; }
    [field: Authored] public Transform LastDirection { get; }

    // ---- how it moves

    /// <summary>With fewer than 7 only the ends are shaped.</summary>
    [field: Authored(Most = 1000)] public int NodesCount { get; } = 8;

    /// <summary>Speed that a node keeps from step to step.</summary>
    [field: Authored] public float InertiaCoeff { get; } = 0.8f;

    /// <summary>Units per step that a blow adds to the speed of its nodes.</summary>
    [Authored] private float blow = 0.42f;

    [Authored] private float maxStartDirectionOffset = 2.5f;

    /// <summary>From the chain as it is (0) to one with even gaps (1).</summary>
    [Authored] private float realToAverageLerpCoeff = 0.8f;

    [field: Authored(Most = 1000)] public int SplinePrecission { get; } = 40;

    // ---- how it looks

    [Authored] private MeshRenderer body;
    [Authored] private Material material;
    [Authored(Most = 1000)] private int meshSegmentsCount = 150;
    [Authored] private float largeRadius = 0.7f;
    [Authored] private float smallRadius = 0.5f;

    /// <summary>From rib to rib while the hose is at rest.</summary>
    [Authored] private float ribGap = 0.3f;

    /// <summary>Keeps the depth of its own curve, and its free end where it is.</summary>
    [Authored] private bool isGasHose;

    private readonly List<ElasticRopeNode> nodes = [];
    private readonly List<Vector4> splinePoints = [];
    private Action<float>? connectorPlacement;
    private float minStartDirection;

    /// <summary>What is seen of it.</summary>
    public Renderer Body => body;

    /// <summary>The hose's own copy: what flows in it is written here.</summary>
    public Material Material => material;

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

    /// <summary>Pulled to its full length, a hose trembles in its middle.</summary>
    public void SetTensionTweenState(bool isEnabled) => nodes[NodesCount / 2].ShouldTween = isEnabled;

    /// <summary>A blow runs through the hose, as when its plug snaps in.</summary>
    public void Kick(Vector3 direction)
    {
        for (int i = StiffNodes; i < NodesCount - StiffNodes; i++)
            nodes[i].Kick(direction * blow);
    }

    protected override void Created()
    {
        CreateNodes();
        bezier = new Bezier(NodesCount, SplinePrecission);
        CreateBody();
        minStartDirection = FirstDirection.LocalPosition.Length();
    }

    private void CreateNodes()
    {
        var (from, to) = (FirstPoint.Position - Transform.Position, LastPoint.Position - Transform.Position);
        for (int i = 0; i < NodesCount; i++)
            nodes.Add(new ElasticRopeNode(Vector3.Lerp(from, to, i / (NodesCount - 1f))));
        for (int i = 0; i < NodesCount; i++)
            nodes[i].SetLinks(i > 0 ? nodes[i - 1] : null, i < NodesCount - 1 ? nodes[i + 1] : null);
    }
}
