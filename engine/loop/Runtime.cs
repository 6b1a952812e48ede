namespace Engine;

/// <summary>The engine as a whole. Much of it is static, so each test and scene begins with <see cref="Reset"/>.</summary>
public static class Runtime
{
    private static readonly List<Action> others = [];

    /// <summary>For static state above the engine: say once, in a static constructor, how it gets back to its first state.</summary>
    public static void AlsoReset(Action reset)
    {
        lock (others)
            others.Add(reset);
    }

    /// <summary>
    /// Collects what was made and forgotten lately. Call it in a light frame before a heavy one: there, in the middle of much new, it would take several times as long.
    /// </summary>
    public static void Tidy() => GC.Collect(1, GCCollectionMode.Forced, blocking: true);

    /// <summary>Ends everything that lives and puts every room back to its first state.</summary>
    public static void Reset()
    {
        World.Clear();
        Destruction.Reset();
        Lifecycle.Reset();
        Routines.Reset();
        Tweens.Reset();
        Animators.Reset();
        Mixer.Reset();
        Haptics.Reset();
        ParticleEffects.Reset();
        FlatPhysics.Reset();
        SpacePhysics.Reset();
        Pointer.Reset();
        Keys.Reset();
        Screen.Reset();
        Canvases.Reset();
        Drawing.Reset();
        MainThread.Reset();
        Preferences.Reset();
        Folders.Reset();
        Application.Reset();
        Network.Reset();
        Time.Reset();
        Chance.Reset();
        Assets.Reset();
        Log.Reset();
        FrameLoop.TargetFrameRate = 60;
        Action[] resets;
        lock (others)
            resets = [.. others];
        // Outside the lock: a reset may be the first to touch a class, whose own constructor then registers another.
        foreach (var reset in resets)
            reset();
    }
}
