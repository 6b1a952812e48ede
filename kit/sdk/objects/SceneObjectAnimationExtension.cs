namespace Modules.General;

/// <summary>Effects and clips of an object and all active ones below it, together.</summary>
public static class SceneObjectAnimationExtension
{
    public static void PlayFX(this SceneObject obj)
    {
        foreach (var effect in obj.All<ParticleEffect>())
            effect.Play();
        foreach (var clip in obj.All<ClipPlayer>())
            clip.Play();
    }

    /// <param name="cleanup">Also takes away what still flies.</param>
    public static void StopFX(this SceneObject obj, bool cleanup = false)
    {
        foreach (var effect in obj.All<ParticleEffect>())
        {
            effect.Stop();
            if (cleanup)
                effect.Clear();
        }
        foreach (var clip in obj.All<ClipPlayer>())
            clip.Stop();
    }

    /// <summary>Everything begins anew.</summary>
    public static void ResetFX(this SceneObject obj)
    {
        foreach (var effect in obj.All<ParticleEffect>())
        {
            effect.Clear();
            effect.Play();
        }
        foreach (var clip in obj.All<ClipPlayer>())
        {
            clip.Stop();
            clip.Rewind();
            clip.Play();
        }
    }

    /// <summary>Leaves the object as its clips begin.</summary>
    public static void ResetAnimationToStart(this SceneObject obj)
    {
        foreach (var clip in obj.All<ClipPlayer>())
        {
            clip.Rewind();
            clip.Pose();
            clip.Stop();
        }
    }

    public static void SpeedFX(this SceneObject obj, float speed)
    {
        foreach (var clip in obj.All<ClipPlayer>())
            clip.Speed = speed;
        foreach (var effect in obj.All<ParticleEffect>())
            effect.Pace = speed;
    }

    private static List<T> All<T>(this SceneObject obj)
        where T : class
    {
        var found = new List<T>();
        obj.GetBelow(found);
        return found;
    }
}
