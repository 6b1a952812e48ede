using Modules.General;

namespace Scenes;

/// <summary>A scene that is being played. Call <see cref="Frame"/> for each frame of the game.</summary>
public sealed class SceneRun
{
    private readonly IEnumerator<SceneStep> steps;
    private readonly Action goThrough;
    private double passed;
    private bool goOn;

    /// <summary>Plays steps over what is there. Scenes with a name come from <see cref="SceneCatalog"/>.</summary>
    public SceneRun(string name, IEnumerable<SceneStep> steps)
    {
        Name = name;
        this.steps = steps.GetEnumerator();
        goThrough = GoThrough;
        InGame(Next);
    }

    public string Name { get; }

    /// <summary>The step that comes now, or null when the scene has told all it has.</summary>
    public SceneStep? Step { get; private set; }

    /// <summary>Steps that wait for a hand wait for <see cref="GoOn"/>; otherwise all follow by themselves.</summary>
    public bool WaitsForHand { get; set; }

    public bool IsWaitingForHand => WaitsForHand && Step?.Act is not null && !goOn;

    /// <summary>Does the step that waits.</summary>
    public void GoOn() => goOn = true;

    /// <summary>One frame of the game, and of the scene's story.</summary>
    /// <exception cref="SceneFailure">Something that must happen did not.</exception>
    public void Frame(double seconds)
    {
        NativeHost.CatchUp();
        FrameLoop.Run(seconds);
        Follow(seconds);
    }

    /// <summary>The story alone, where another hand runs the game's frames.</summary>
    public void Follow(double seconds)
    {
        passed += seconds;
        InGame(goThrough);
    }

    /// <summary>What a step begins comes back with the frames. In a test it would otherwise come on any thread, at any time.</summary>
    private static void InGame(Action call)
    {
        var before = SynchronizationContext.Current;
        MainThread.Claim();
        try
        {
            call();
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(before);
        }
    }

    private void GoThrough()
    {
        while (Step is { } step && IsOver(step))
            Next();
    }

    private bool IsOver(SceneStep step)
    {
        if (step.Act is { } act)
        {
            if (IsWaitingForHand)
                return false;
            goOn = false;
            act();
            return true;
        }
        if (step.Until is not { } condition)
            return passed >= step.Seconds;
        if (condition())
            return true;
        if (passed >= step.Seconds)
            throw new SceneFailure($"Scene '{Name}': \"{step.Name}\" did not come true" + (step.Seconds > 0 ? $" within {step.Seconds} s." : "."));
        return false;
    }

    private void Next()
    {
        passed = 0;
        Step = steps.MoveNext() ? steps.Current : null;
    }
}

/// <summary>A scene's promise that was not kept.</summary>
public sealed class SceneFailure(string message) : Exception(message);
