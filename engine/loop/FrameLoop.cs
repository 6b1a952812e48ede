namespace Engine;

/// <summary>One frame of the game, in the order that everything relies on. Drawing follows when this returns.</summary>
public static class FrameLoop
{
    /// <summary>Cap of the drawn frames per second; numbers per frame are tuned for it.</summary>
    public static int TargetFrameRate { get; set; } = 60;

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
        SpacePhysics.ShowAhead(Time.SinceStep);

        // A release must see the sockets that were touched in the latest step.
        Pointer.SendEvents();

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
