namespace Engine;

/// <summary>Moves all particles, once a frame, and reports what they hit with the physics step that follows.</summary>
internal static class ParticleEffects
{
    private static readonly Roster<ParticleEffect> effects = new();

    /// <summary>Takes part until it is switched off.</summary>
    public static void Join(ParticleEffect effect) => effects.Add(effect);

    public static void ReportHits() => effects.Run(static effect => effect.ReportHits());

    public static void Run()
    {
        if (Time.Scale > 0)
            effects.Run(static effect => effect.Advance(Time.Frame));
    }

    public static void Reset() => effects.Clear();
}
