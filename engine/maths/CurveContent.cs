namespace Engine;

/// <summary>
/// In content files a curve is the values over time, <c>{ 0: 0, 0.4: 1.2, 1: 1 }</c>, and runs smoothly through them;
/// <c>{ straight: { 0: 0, 1: 1 } }</c> goes straight from one to the next, and <c>{ keys: [...] }</c> says everything about each key.
/// </summary>
public partial class Curve : IContentForm<Curve>
{
    public static Curve Read(ContentValue value)
    {
        if (!value.IsMap)
            return new Curve(new CurveKey(0, value.As<float>()));
        if (value.Find("keys") is { } keys)
            return new Curve(keys.As<CurveKey[]>());
        return value.Find("straight") is { } straight ? Straight(Points(straight)) : Smooth(Points(value));
    }

    private static Vector2[] Points(ContentValue value) =>
        [.. value.As<Dictionary<float, float>>().Select(static point => new Vector2(point.Key, point.Value)).OrderBy(static point => point.X)];
}
