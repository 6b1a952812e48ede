using System.Globalization;

namespace Modules.General;

/// <summary>A moment, to the second: <c>{"__type":"DateTime","iso":"2026-05-01T12:00:00Z"}</c>. It is read back as local time.</summary>
public sealed class JSONDateTimeConverter() : JSONMapConverter<DateTime>(TypeName)
{
    internal const string TypeName = "DateTime";

    protected override Dictionary<string, object?> Write(DateTime value) =>
        new()
        {
            ["__type"] = TypeName,
            ["iso"] = value.ToUniversalTime().ToString("yyyy-MM-ddTHH:mm:ssZ", CultureInfo.InvariantCulture),
        };

    protected override DateTime Read(Dictionary<string, object?> map) =>
        DateTime.Parse((string)map["iso"]!, CultureInfo.InvariantCulture);
}

/// <summary>A curve as the list of its keys.</summary>
public sealed class JSONAnimationCurveConverter() : JSONMapConverter<Curve>(TypeName)
{
    internal const string TypeName = "AnimationCurve";

    private static readonly JSONKeyFrameConverter keys = new();

    protected override Dictionary<string, object?> Write(Curve value) => new() { ["__type"] = TypeName, ["keys"] = value.Keys.ToArray() };

    protected override Curve Read(Dictionary<string, object?> map) =>
        new([.. ((object?[])map["keys"]!).Select(static key => (CurveKey)keys.Deserialize(key!))]);
}

public sealed class JSONKeyFrameConverter() : JSONMapConverter<CurveKey>(TypeName)
{
    internal const string TypeName = "Keyframe";

    protected override Dictionary<string, object?> Write(CurveKey value) =>
        new()
        {
            ["inTangent"] = value.InTangent,
            ["outTangent"] = value.OutTangent,
            ["inWeight"] = value.InWeight,
            ["outWeight"] = value.OutWeight,
            ["weightedMode"] = (short)value.WeightedMode,
            ["time"] = value.Time,
            ["value"] = value.Value,
        };

    protected override CurveKey Read(Dictionary<string, object?> map)
    {
        return new CurveKey(
            Number("time"),
            Number("value"),
            Number("inTangent"),
            Number("outTangent"),
            Number("inWeight"),
            Number("outWeight"),
            (WeightedMode)Convert.ToInt16(map["weightedMode"], CultureInfo.InvariantCulture)
        );

        float Number(string name) => Convert.ToSingle(map[name], CultureInfo.InvariantCulture);
    }
}
