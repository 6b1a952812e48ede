namespace Engine;

/// <summary>Layers by name. A mask has one bit for each layer; -1 means all.</summary>
public static class Layers
{
    public const int All = -1;

    private static readonly string[] names =
    [
        "Default",
        "UI",
        "LateGeometry",
        "HoseMovement",
        "ValveMovement",
        "PinMovement",
        "HoseCollider",
        "Physics_Mud",
        "MudBorder",
        "Water",
        "Sand",
    ];

    public static IReadOnlyList<string> Names => names;

    /// <summary>-1 where there is no layer of that name.</summary>
    public static int Find(string name) => Array.IndexOf(names, name);

    /// <summary>One bit for each layer named; unknown names add nothing.</summary>
    public static int Mask(params ReadOnlySpan<string> layers)
    {
        int mask = 0;
        foreach (string name in layers)
            if (Find(name) is >= 0 and int layer)
                mask |= 1 << layer;
        return mask;
    }

    public static bool Has(int mask, int layer) => (mask & (1 << layer)) != 0;
}
