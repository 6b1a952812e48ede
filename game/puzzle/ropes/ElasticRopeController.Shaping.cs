namespace Quellan.Pipes;

/// <summary>Every physics step: where the nodes want to be, and how far they get.</summary>
public sealed partial class ElasticRopeController
{
    /// <summary>Held at each end.</summary>
    private const int StiffNodes = 3;

    private const float StiffPart = 0.25f;
    private const float LongestStiffPart = 1.2f;

    /// <summary>Of the turn between an end and the rest, what the second node takes over.</summary>
    private const float StartTurn = 0.5f;
    private const float EndTurn = 0.3f;

    protected override void Step()
    {
        float depth = nodes[0].Position.Z;
        StretchStartHandle(depth);
        foreach (var node in nodes)
            node.BeginStep();
        nodes[0].Position = (FirstPoint.Position - Transform.Position) with { Z = depth };
        nodes[^1].Position = (LastPoint.Position - Transform.Position) with { Z = depth };
        ArrangeNodesBySpline();
        foreach (var node in nodes)
        {
            node.ApplyPrecalculations(InertiaCoeff);
            node.HoseVector = LastPoint.Position - FirstPoint.Position;
        }
    }

    private void StretchStartHandle(float depth)
    {
        if (splinePoints.Count == 0)
            return;
        float length = Math.Clamp(maxStartDirectionOffset, minStartDirection, Math.Max(SplineLength * 0.5f, minStartDirection));
        FirstDirection.LocalPosition = (FirstDirection.LocalPosition with { Z = depth }).Normalized * length;
    }

    /// <summary>Two nodes at each end are stiff, or the hose would leave its plug askew. The others are drawn to a smooth curve between them.</summary>
    private void ArrangeNodesBySpline()
    {
        int last = NodesCount - 1;
        float reach = Math.Clamp(StiffPart * Vector3.Distance(FirstPoint.Position, LastPoint.Position), 0.001f, LongestStiffPart);
        var start = (FirstDirection.Position - FirstPoint.Position).Normalized * reach;
        var end = (LastDirection.Position - LastPoint.Position).Normalized * reach;
        Hold(1, nodes[0].Position + start);
        Hold(last - 1, nodes[last].Position + end);

        var between = nodes[last - 1].Position - nodes[1].Position;
        Hold(2, nodes[1].Position + Turned(start, between, StartTurn));
        Hold(last - 2, nodes[last - 1].Position + Turned(end, -between, EndTurn));
        if (NodesCount < 7)
            return;

        var (from, to) = (nodes[2].Position, nodes[last - 2].Position);
        float distance = Vector3.Distance(from, to);
        var fromPivot = from + (from - nodes[1].Position) * (distance * 0.5f);
        var toPivot = nodes[last - 3].Position + (to - nodes[last - 1].Position) * (distance * 0.25f);
        int pieces = NodesCount - 5;
        for (int i = 1; i < pieces; i++)
            nodes[i + 2].SetTargetPosition(CubicPoint(from, to, fromPivot, toPivot, i / (float)pieces), shoudSetNow: false);

        void Hold(int node, Vector3 place) => nodes[node].SetTargetPosition(place, shoudSetNow: true);
    }

    /// <summary>Some part of the turn from a direction to another one.</summary>
    private static Vector3 Turned(Vector3 direction, Vector3 to, float part) =>
        direction.Flat.Turned(direction.SignedAngleTo(to, Vector3.UnitZ) * part).WithZ(direction.Z);

    private static Vector3 CubicPoint(Vector3 start, Vector3 end, Vector3 startPivot, Vector3 endPivot, float t)
    {
        float u = 1 - t;
        return u * u * u * start + 3 * u * u * t * startPivot + 3 * u * t * t * endPivot + t * t * t * end;
    }
}
