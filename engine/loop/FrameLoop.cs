namespace Engine;

/// <summary>One frame of the game, in the order that everything relies on. Drawing follows when this returns.</summary>
public static class FrameLoop
{
    /// <summary>Seconds. A computer that slept is no long frame: everything that moves would have hours to catch up with.</summary>
    private const double LongestFrame = 0.5;

    /// <summary>So long a frame may be while what is new is drawn for the first times.</summary>
    private const double LongestFirstFrame = 1 / 30.0;
    private const int FirstFrames = 5;

    private static int firstFramesLeft;

    /// <summary>Cap of the drawn frames per second; numbers per frame are tuned for it.</summary>
    public static int TargetFrameRate { get; set; } = 60;

    /// <summary>Something large has just been made. The time that it takes does not count, or the movement that uncovers it would be over before it is seen.</summary>
    public static void BeginAnew() => firstFramesLeft = FirstFrames;

    /// <summary>How much of the real seconds since the last frame the game shall live through.</summary>
    internal static double Count(double seconds)
    {
        if (firstFramesLeft == 0)
            return Math.Min(seconds, LongestFrame);
        firstFramesLeft--;
        return Math.Min(seconds, LongestFirstFrame);
    }

    /// <param name="elapsed">Real seconds since the last frame.</param>
    public static void Run(double elapsed)
    {
        var before = MainThread.Enter();
        try
        {
            RunPhases(elapsed);
        }
        finally
        {
            MainThread.Leave(before);
        }
    }

    private static void RunPhases(double elapsed)
    {
        Time.BeginFrame(elapsed);
        Mixer.Run(elapsed);
        Application.RaiseEvents();

        // Finished work is seen by the whole frame.
        MainThread.RunPosted();

        while (Time.BeginStep())
        {
            Lifecycle.StartPending();
            Lifecycle.Step();
            FlatPhysics.Step();
            SpacePhysics.Step();
            ParticleEffects.ReportHits();
        }

        // Frames come oftener than steps: what flies must not stand still in every sixth picture.
        FlatPhysics.ShowAhead(Time.SinceStep);

        // A release must see the sockets that were touched in the latest step.
        Pointer.SendEvents();
        Keys.SendEscape();

        Lifecycle.StartPending();
        Lifecycle.Update();
        Routines.Run();
        Tweens.Run(TweenPhase.Normal);
        Animators.Run();
        Lifecycle.LateUpdate();

        // The camera's pulse comes after every other write to the camera.
        Tweens.Run(TweenPhase.Late);
        ParticleEffects.Run();

        // Old children must not be drawn beside their replacement.
        Destruction.Run();
        Canvases.Layout();
        Preferences.Run();
    }
}
