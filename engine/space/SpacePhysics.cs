namespace Engine;

/// <summary>The 3-D world: triggers, overlaps and rays.</summary>
public static class SpacePhysics
{
    internal static void Step() { }

    internal static void Reset() { }
}
