namespace Engine;

/// <summary>
/// Controls of running tweens. All of them accept null and tweens that have ended, and work inside any call of a tween.
/// A tween inside a sequence obeys only the sequence.
/// </summary>
public static class TweenControls
{
    extension(Tween? tween)
    {
        /// <summary>Waiting, running or paused, and not yet ended.</summary>
        public bool IsActive => tween is not null && tween.IsAlive;

        /// <summary>On its way: neither paused nor at its end. Its own completion already sees it at rest.</summary>
        public bool IsPlaying => tween is not null && tween.IsAlive && !tween.IsPaused && !tween.IsOver;

        /// <summary>Ends it where it stands. Its completion does not run.</summary>
        public void Kill()
        {
            if (IsFree(tween))
                tween.End();
        }

        /// <summary>Brings it to its end inside this call: what is still to come happens in order, then its completion. An endless one just ends.</summary>
        public void Complete()
        {
            if (!IsFree(tween) || tween.IsOver)
                return;
            if (!tween.IsEndless)
                tween.Hurry();
            if (IsFree(tween))
                tween.End();
        }

        /// <summary>Writes the end values and nothing else.</summary>
        public void CompleteSilently()
        {
            if (!IsFree(tween))
                return;
            if (!tween.IsEndless)
                tween.Put(tween.FullLength);
            tween.Drop();
        }

        public void Pause()
        {
            if (IsFree(tween))
                tween.SetPause(true);
        }

        public void Play()
        {
            if (IsFree(tween))
                tween.SetPause(false);
        }

        /// <summary>Back to the values from which it began, and on again, its delay included.</summary>
        public void Restart()
        {
            if (!IsFree(tween))
                return;
            tween.GoBack();
            tween.SetPause(false);
        }

        /// <summary>Back to the values from which it began, and no further.</summary>
        public void Rewind()
        {
            if (!IsFree(tween))
                return;
            tween.GoBack();
            tween.SetPause(true);
        }

        /// <summary>To some seconds after its delay, loops included. Calls on the way are left out.</summary>
        public void JumpTo(float seconds)
        {
            if (IsFree(tween))
                tween.GoTo(tween.Delay + seconds);
        }
    }

    private static bool IsFree([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] Tween? tween) =>
        tween is { Sequence: null, IsAlive: true };
}
