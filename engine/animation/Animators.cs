namespace Engine;

internal static class Animators
{
    public static void Run() { }

    public static void Reset() { }
}
