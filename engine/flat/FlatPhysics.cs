namespace Engine;

/// <summary>The 2-D world: liquid, sand, hoses that bump into each other.</summary>
public static class FlatPhysics
{
    internal static void Step() { }

    internal static void Reset() { }
}
