namespace Engine;

/// <summary>A body as the solver sees it. Number 0 is all scenery.</summary>
internal struct Mover
{
    /// <summary>Where its weight is, when the step begins.</summary>
    public Vector2 Middle;

    public Vector2 Velocity;
    public float Spin;

    /// <summary>How far it has come in this step.</summary>
    public Vector2 Shift;
    public float Turn;

    /// <summary>What speeds it up, per second.</summary>
    public Vector2 Pull;
    public float Drag;

    /// <summary>1 / mass and 1 / moment of inertia; 0 does not give way.</summary>
    public float Ease;
    public float TurnEase;

    public int BallCount;

    /// <summary>The mean of its balls' squared distances from the middle: the larger, the harder it is to turn.</summary>
    public float Breadth;

    /// <summary>How far a moving edge took it along before the step.</summary>
    public Vector2 Carried;

    public readonly Vector2 VelocityAt(Vector2 arm) => Velocity + Side.TurnLeft(arm) * Spin;

    public readonly Vector2 ShiftAt(Vector2 arm) => Shift + Side.TurnLeft(arm) * Turn;

    /// <summary>How easily a push along a way moves the end of an arm.</summary>
    public readonly float EaseAt(Vector2 arm, Vector2 way)
    {
        float leverage = Side.Cross(arm, way);
        return Ease + leverage * leverage * TurnEase;
    }

    public void Push(Vector2 impulse, Vector2 arm)
    {
        Velocity += impulse * Ease;
        Spin += Side.Cross(arm, impulse) * TurnEase;
    }
}
