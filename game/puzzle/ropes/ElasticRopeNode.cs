namespace Quellan.Pipes;

/// <summary>One link of a hose: it chases its target and carries its speed along, so that the hose swings.</summary>
public sealed partial class ElasticRopeNode(Vector3 position)
{
    /// <summary>The part of its way to the target that a step adds to its speed.</summary>
    private const float Chase = 0.15f;

    private const float WobbleSpeed = 8 * 3.14f;
    private const float WobbleSize = 0.02f;

    private Vector3 precalculatedPosition = position;
    private Vector3 inertiaVec;
    private float currentAnimationTime;

    /// <summary>Seen from the hose's place.</summary>
    public Vector3 Position { get; set; } = position;

    /// <summary>Where it was one step ago.</summary>
    public Vector3 LastPosition { get; private set; } = position;

    /// <summary>Towards the fixed end.</summary>
    public ElasticRopeNode? PrevNode { get; private set; }

    /// <summary>Towards the head.</summary>
    public ElasticRopeNode? NextNode { get; private set; }

    /// <summary>From the fixed end to the head.</summary>
    public Vector3 HoseVector { get; set; }

    /// <summary>It trembles across the hose.</summary>
    public bool ShouldTween { get; set; }

    public void SetLinks(ElasticRopeNode? prevNode, ElasticRopeNode? nextNode) => (PrevNode, NextNode) = (prevNode, nextNode);

    public void SetTargetPosition(Vector3 targetPosition, bool shoudSetNow)
    {
        precalculatedPosition = targetPosition;
        if (shoudSetNow)
            Position = targetPosition;
    }

    /// <summary>Gives it some more speed, in units per step. Nodes that are held take none.</summary>
    public void Kick(Vector3 speed) => inertiaVec += speed;

    /// <summary>Remembers the place, for the pictures between two steps.</summary>
    public void BeginStep() => LastPosition = Position;

    public void ApplyPrecalculations(float inertiaCoeff)
    {
        if (PrevNode is null || NextNode is null)
            return;
        inertiaVec += (precalculatedPosition - Position) * Chase;
        Position += inertiaVec;
        inertiaVec *= inertiaCoeff;
        if (!ShouldTween)
        {
            currentAnimationTime = 0;
            return;
        }
        Position += new Vector3(-HoseVector.Y, HoseVector.X, 0) * (MathF.Cos(currentAnimationTime * WobbleSpeed) * WobbleSize);
        currentAnimationTime += Time.Frame;
    }
}
