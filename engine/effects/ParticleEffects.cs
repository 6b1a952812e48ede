namespace Engine;

internal static class ParticleEffects
{
    public static void ReportHits() { }

    public static void Run() { }

    public static void Reset() { }
}
