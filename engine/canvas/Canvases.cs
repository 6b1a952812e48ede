namespace Engine;

internal static class Canvases
{
    public static void Layout() { }

    public static void Reset() { }
}
