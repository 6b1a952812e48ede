namespace Engine;

/// <summary>A straight line from a point; the direction has length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>
    /// Where it meets a plane given by a point and its upright. False where it runs beside the plane or away from it:
    /// the distance is then 0, or negative for the place behind the origin.
    /// </summary>
    public bool Meets(Vector3 point, Vector3 upright, out float distance)
    {
        float approach = Vector3.Dot(Direction, upright);
        distance = approach == 0 ? 0 : Vector3.Dot(point - Origin, upright) / approach;
        return distance > 0;
    }
}
