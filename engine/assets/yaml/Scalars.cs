using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>Texts, numbers, vectors, colours, enumerations: what is written in one line.</summary>
internal static class Scalars
{
    private static readonly Dictionary<Type, Func<ContentNode, object>> readers = new()
    {
        [typeof(string)] = static node => node.Text ?? throw new ContentFault(node, "A text is expected here."),
        [typeof(bool)] = static node => Bool(node),
        [typeof(int)] = static node => Number<int>(node),
        [typeof(long)] = static node => Number<long>(node),
        [typeof(uint)] = static node => Number<uint>(node),
        [typeof(short)] = static node => Number<short>(node),
        [typeof(ushort)] = static node => Number<ushort>(node),
        [typeof(byte)] = static node => Number<byte>(node),
        [typeof(float)] = static node => Number<float>(node),
        [typeof(double)] = static node => Number<double>(node),
        [typeof(Vector2)] = static node => Vector(node, 2) is var v ? new Vector2(v.X, v.Y) : default,
        [typeof(Vector3)] = static node => Vector(node, 3) is var v ? new Vector3(v.X, v.Y, v.Z) : default,
        [typeof(Vector4)] = static node => Vector(node, 4),
        [typeof(Quaternion)] = static node => Angles.ToRotation(Turn(node)),
        [typeof(Color)] = static node => Colour(node),
        [typeof(ColorBytes)] = static node => (ColorBytes)Colour(node),
    };

    public static bool Knows(Type type) => type.IsEnum || readers.ContainsKey(type);

    public static object Read(ContentNode node, Type type) => type.IsEnum ? Choice(node, type) : readers[type](node);

    /// <summary>Degrees about x, y and z. A single number turns about z, as on a wall.</summary>
    public static Vector3 Turn(ContentNode node) => node.Items is null ? new Vector3(0, 0, Number<float>(node)) : (Vector3)Read(node, typeof(Vector3));

    private static T Number<T>(ContentNode node)
        where T : INumber<T> =>
        T.TryParse(node.Text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && T.IsFinite(number)
            ? number
            : throw new ContentFault(node, $"{Written(node)} is no {(typeof(T).GetInterface("IBinaryInteger`1") is null ? "number" : "whole number in range")}.");

    private static bool Bool(ContentNode node) =>
        node.Text switch
        {
            "true" or "yes" => true,
            "false" or "no" => false,
            _ => throw new ContentFault(node, $"{Written(node)} is neither true nor false."),
        };

    /// <summary>Numbers that are left out at the end are 0.</summary>
    private static Vector4 Vector(ContentNode node, int parts)
    {
        if (node.Items is not { } items || items.Count > parts || items.Count < 2)
            throw new ContentFault(node, $"{parts} numbers are expected here: [1{string.Concat(Enumerable.Repeat(", 0", parts - 1))}].");
        var vector = Vector4.Zero;
        for (int i = 0; i < items.Count; i++)
            vector[i] = Number<float>(items[i]);
        return vector;
    }

    private static Color Colour(ContentNode node)
    {
        if (node.Items is { Count: 3 })
            return ((Color)Vector(node, 3)).WithAlpha(1);
        if (node.Items is not null)
            return Vector(node, 4);
        return Color.TryParse(node.Text, out var colour) || Palette.Find(node.Text, out colour)
            ? colour
            : throw new ContentFault(node, $"{Written(node)} is no colour. Write FFC42E, '#FFC42E', [1, 0.77, 0.18] or a name of Palette.yaml.");
    }

    private static object Choice(ContentNode node, Type type)
    {
        // Several flags are written as a list.
        if (node.Items is { } items)
            return Enum.ToObject(type, items.Aggregate(0L, (all, item) => all | Convert.ToInt64(Choice(item, type), CultureInfo.InvariantCulture)));
        return node.Text is { } name && Enum.IsDefined(type, name)
            ? Enum.Parse(type, name)
            : throw new ContentFault(node, $"{Written(node)} is no {type.Name}.{Similar.Hint(node.Text ?? "", Enum.GetNames(type))}");
    }

    private static string Written(ContentNode node) => node.Text is { } text ? $"'{text}'" : node.Items is null ? "A map" : "A list";
}
