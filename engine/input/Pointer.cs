namespace Engine;

/// <summary>The one pointer, in pixels of the virtual screen with y up.</summary>
public static class Pointer
{
    internal static void SendEvents() { }

    internal static void Reset() { }
}
