using System.Runtime.InteropServices;

namespace Quellan.Pipes;

/// <summary>Every frame: the curve through the nodes, and everything that follows it.</summary>
public sealed partial class ElasticRopeController
{
    private const float ColliderRadius = 0.6f;

    /// <summary>Beyond this the shader counts every hose as equally long.</summary>
    private const float LongestVisible = 50;

    private static readonly int StepsCountID = Shader.Property("_StepsCount");
    private static readonly int VisiblePartID = Shader.Property("_VisiblePart");
    private static readonly int PositionsID = Shader.Property("_Positions");
    private static readonly int RibsID = Shader.Property("_Ribs");
    private static readonly int LargeRadiusID = Shader.Property("_Radius");
    private static readonly int SmallRadiusID = Shader.Property("_SmallRadius");

    /// <summary>Hoses of one kind share the straight tube that the shader bends along each of them.</summary>
    private static readonly Dictionary<(int, float, float), Mesh> tubes = [];

    private readonly List<Vector4> preSplinePoints = [];
    private readonly List<Vector4> orderedPreSplinePoints = [];
    private Bezier bezier = null!;
    private EdgeCollider hoseColliderUpperBound = null!;
    private EdgeCollider hoseColliderLowBound = null!;
    private Vector2[] upperBound = [];
    private Vector2[] lowBound = [];

    private void FollowNodes()
    {
        GetNodePoints();
        Uniform(preSplinePoints, orderedPreSplinePoints, out _);
        LerpLines(preSplinePoints, orderedPreSplinePoints, realToAverageLerpCoeff, orderedPreSplinePoints);
        bezier.GetSpline(orderedPreSplinePoints, splinePoints);
        bool isFirst = SplineLength == 0;
        SplineLength = Length(splinePoints);
        // As many ribs as fit into the hose at rest. It keeps them, and they open when it is pulled.
        if (isFirst)
            material.Properties.Set(RibsID, MathF.Max(1, MathF.Round(SplineLength / ribGap)));
        PlaceInDepth();
        ShowCurve();
        MoveColliders();
    }

    /// <summary>What is seen stands straight in the world, however the hose's own object is turned: the curve is measured so.</summary>
    private void CreateBody()
    {
        body.Transform.Rotation = Quaternion.Identity;
        if (!tubes.TryGetValue((meshSegmentsCount, largeRadius, smallRadius), out var tube))
            tubes[(meshSegmentsCount, largeRadius, smallRadius)] = tube = TubeMesh.CreateMesh(meshSegmentsCount, largeRadius, smallRadius);
        material = new Material(material);
        material.Properties.Set(LargeRadiusID, largeRadius);
        material.Properties.Set(SmallRadiusID, smallRadius);
        (body.Mesh, body.SharedMaterial) = (tube, material);
        hoseColliderUpperBound = body.Owner.Add<EdgeCollider>();
        hoseColliderLowBound = body.Owner.Add<EdgeCollider>();
        upperBound = new Vector2[SplinePrecission];
        lowBound = new Vector2[SplinePrecission];
        body.Owner.Add<LastTurn>().Rope = this;
    }

    /// <summary>
    /// The nodes move in steps and pictures come at any time: they are shown on their way from the last step to this one.
    /// The ends stay where they are held at this very moment, and take their neighbours along.
    /// </summary>
    private void GetNodePoints()
    {
        float part = Math.Clamp(Time.SinceStep / Time.StepLength, 0, 1);
        var atStart = FirstPoint.Position - Transform.Position - Shown(0);
        var atEnd = LastPoint.Position - Transform.Position - Shown(NodesCount - 1);
        preSplinePoints.Clear();
        for (int i = 0; i < NodesCount; i++)
        {
            float way = i / (NodesCount - 1f);
            var pulled = atStart * ((1 - way) * (1 - way)) + atEnd * (way * way);
            preSplinePoints.Add(new Vector4(Shown(i) + pulled with { Z = 0 }, 0));
        }

        Vector3 Shown(int node) => Vector3.Lerp(nodes[node].LastPosition, nodes[node].Position, part);
    }

    private void PlaceInDepth()
    {
        if (isGasHose)
            return;
        for (int i = 0; i < splinePoints.Count; i++)
            splinePoints[i] = splinePoints[i] with { Z = CurrentZPos };
        connectorPlacement?.Invoke(CurrentZPos);
    }

    private void ShowCurve()
    {
        var points = CollectionsMarshal.AsSpan(splinePoints);
        material.Properties.Set(StepsCountID, points.Length);
        material.Properties.Set(VisiblePartID, Math.Clamp(SplineLength / LongestVisible, 0, 1));
        material.Properties.Set(PositionsID, points);
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var point in points)
            (low, high) = (Vector3.Min(low, point.AsVector3()), Vector3.Max(high, point.AsVector3()));
        body.Reach = (low - new Vector3(2 * largeRadius), high + new Vector3(2 * largeRadius));
    }

    /// <summary>Both edges begin in the hose's own place, where its socket is.</summary>
    private void MoveColliders()
    {
        for (int i = 0; i + 1 < splinePoints.Count; i++)
        {
            var along = (splinePoints[i + 1] - splinePoints[i]).Normalized;
            var place = new Vector2(splinePoints[i + 1].X, splinePoints[i + 1].Y);
            var side = new Vector2(-along.Y, along.X) * ColliderRadius;
            upperBound[i + 1] = place + side;
            lowBound[i + 1] = place - side;
        }
        hoseColliderUpperBound.SetPoints(upperBound);
        hoseColliderLowBound.SetPoints(lowBound);
    }

    /// <summary>
    /// Made last, it has its turn after tweens and whatever else moves the plug: the hose never comes off it, not even for one picture.
    /// </summary>
    private sealed class LastTurn : Component
    {
        public ElasticRopeController? Rope { get; set; }

        protected override void LateUpdate() => Rope?.FollowNodes();
    }
}
