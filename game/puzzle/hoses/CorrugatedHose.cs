namespace Quellan.Pipes;

/// <summary>A hose: a pipe whose one end sits in a socket while the player drags the other.</summary>
public sealed class CorrugatedHose : Pipe
{
    [Authored]
    private ElasticRopeController elasticRopeController;

    /// <summary>Liquid needs longer through a hose that is pulled long.</summary>
    [Authored]
    private bool isLengthDynamic = true;

    [Authored]
    private float dynamicLengthMultiplier = 0.5f;

    /// <summary>The end that stays in its socket.</summary>
    public HoseConnector? FixedConnector { get; set; }

    /// <summary>The end that the player drags.</summary>
    public HoseConnector? FreeConnector { get; set; }

    public bool IsDragging { get; set; }

    public override float Length => isLengthDynamic ? elasticRopeController.SplineLength * dynamicLengthMultiplier : base.Length;

    /// <summary>In hand, a hose is in front of all others.</summary>
    public void DragMode(bool isDragging) => IsDragging = isDragging;
}
