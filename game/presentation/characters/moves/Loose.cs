/// <summary>
/// Something that sits loosely: a hat, a pony tail, what a hand holds. It comes late, goes too far and settles, whatever its owner does.
/// </summary>
public sealed class Loose : Component
{
    // Longer steps would make a stiff spring explode.
    private const float LongestStep = 1 / 90f;

    private const float LongestWay = 3;

    /// <summary>How often it swings in a second.</summary>
    [Authored] private float perSecond = 2.6f;

    /// <summary>How much of a swing is lost in each second.</summary>
    [Authored] private float calm = 9;

    /// <summary>Degrees for each unit that it lags behind sideways.</summary>
    [Authored] private float tilt = 14;

    [Authored] private float mostTilt = 30;

    /// <summary>How far it leaves its place at most when its owner falls away below it.</summary>
    [Authored] private float mostLift;

    private Vector3 seat;
    private Quaternion turn;
    private Vector2 anchor;
    private Vector2 lag;
    private Vector2 speed;
    private bool hasAnchor;

    protected override void Created() => (seat, turn) = (Transform.LocalPosition, Transform.LocalRotation);

    protected override void Enabled() => hasAnchor = false;

    protected override void LateUpdate()
    {
        if (Transform.Parent is not { } parent || Time.Frame <= 0)
            return;
        var world = parent.ToWorld;
        var place = Vector3.Transform(seat, world);
        var now = new Vector2(place.X, place.Y);
        // In units of the figure, so that big and small ones swing alike.
        float size = MathF.Sqrt(world.M21 * world.M21 + world.M22 * world.M22);
        var way = size > 0 ? (now - anchor) / size : default;
        // Whoever is put elsewhere did not fly there.
        if (hasAnchor && way.LengthSquared() < LongestWay * LongestWay)
            lag -= way;
        (anchor, hasAnchor) = (now, true);
        if (lag == default && speed == default)
            return;
        Swing(Time.Frame);
        Show(world.M11 < 0 ? -1 : 1);
    }

    private void Swing(float seconds)
    {
        int steps = Math.Clamp((int)MathF.Ceiling(seconds / LongestStep), 1, 12);
        float step = Math.Min(seconds / steps, LongestStep);
        float stiffness = perSecond * MathF.Tau * perSecond * MathF.Tau;
        for (int i = 0; i < steps; i++)
        {
            speed += (-stiffness * lag - calm * speed) * step;
            lag += speed * step;
        }
        if (lag.LengthSquared() < 1e-7f && speed.LengthSquared() < 1e-5f)
            lag = speed = default;
    }

    private void Show(float side)
    {
        float degrees = mostTilt * MathF.Tanh(-lag.X * side * tilt / mostTilt);
        Transform.LocalRotation = turn * Angles.About(Vector3.UnitZ, degrees);
        Transform.LocalPosition = seat + new Vector3(0, mostLift * MathF.Tanh(Math.Max(0, lag.Y)), 0);
    }
}
