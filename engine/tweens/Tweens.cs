namespace Engine;

public enum TweenPhase
{
    Normal,
    Late,
}

public static class Tweens
{
    internal static void Run(TweenPhase phase) { }

    internal static void Reset() { }
}
