namespace Engine;

/// <summary>
/// One playing of one recording. Its source sets single values whenever it likes; whatever moves the position happens under the mixer's lock.
/// </summary>
internal sealed class Voice(Recording recording)
{
    /// <summary>A sound that pauses, stops or comes back in less time than this clicks.</summary>
    private const int RampFrames = Mixer.Rate / 100;

    /// <summary>A loop that rests and comes back several times a second would rattle.</summary>
    private const int LoopRampFrames = Mixer.Rate * 15 / 100;

    /// <summary>An effect that is made later than this would answer to something that is over.</summary>
    private const int MostDelay = Mixer.Rate / 4;

    public float Volume = 1;
    public float Pan;
    public float Pitch = 1;
    public bool IsMuted;
    public bool IsLooping;
    public bool IsPaused;
    public bool IsStopped;

    private double position;
    private int delay;
    private float left;
    private float right;
    private bool hasBegun;
    private bool hasEnded;
    private bool wasSeen;

    /// <summary>Playback time in seconds, as the game sees it: it moves between two frames.</summary>
    public double Time { get; private set; }

    /// <summary>The end was reached, and the game has seen the sound play.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Stopped, and the last trace has faded.</summary>
    public bool IsSilenced => IsStopped && left == 0 && right == 0;

    /// <summary>Paused, and its samples are still missing. A muted one may never be heard, and needs none.</summary>
    public bool IsUnmade => IsPaused && !IsMuted && !IsStopped && !recording.IsReady;

    private double Step => (Pitch > 0.01f ? Pitch : 0.01) * recording.Rate / Mixer.Rate;

    public void Seek(double seconds)
    {
        position = Math.Clamp(seconds * recording.Rate, 0, recording.Frames - 1);
        Time = position / recording.Rate;
        hasEnded = false;
        // In the middle of a sound there is no silence to begin in.
        hasBegun |= position > 0;
        (left, right) = (0, 0);
    }

    /// <summary>Has the samples made where they are missing.</summary>
    public void Prepare()
    {
        if (IsPaused || recording.IsReady)
            return;
        Studio.Add(recording, isUrgent: true);
        // What is heard once is often heard again, and then in another take.
        recording.Clip?.Prepare();
    }

    /// <summary>Has the samples made before anybody waits for them.</summary>
    public void PrepareAhead() => Studio.Add(recording);

    /// <summary>Shows the game how far the sound has come. Even the shortest is seen once at a time above 0, because "finished" is read from it.</summary>
    public void Show()
    {
        IsOver = hasEnded && wasSeen;
        Time = IsOver ? 0 : (hasEnded ? recording.Frames : position) / recording.Rate;
        wasSeen |= Time > 0;
    }

    /// <summary>Lets time go by without a sound.</summary>
    public void Pass(double frames)
    {
        if (IsPaused || hasEnded)
            return;
        position += frames * Step;
        if (position < recording.Frames)
            return;
        hasEnded = !IsLooping;
        position %= recording.Frames;
    }

    /// <summary>Adds the sound to what the others play.</summary>
    public void Mix(Span<float> stereo)
    {
        int frames = stereo.Length / 2;
        if (hasEnded || IsWaiting(frames))
            return;
        float loud = IsMuted || IsPaused || IsStopped ? 0 : Volume;
        float toLeft = loud * Math.Min(1, 1 - Pan), toRight = loud * Math.Min(1, 1 + Pan);
        // An effect starts at its full level: a ramp would take its snap.
        if (!hasBegun && !IsLooping)
            (left, right) = (toLeft, toRight);
        hasBegun = true;
        short[] samples = recording.Samples;
        if (samples.Length == 0 || (left == 0 && right == 0 && toLeft == 0 && toRight == 0))
        {
            (left, right) = (toLeft, toRight);
            Pass(frames);
            return;
        }
        // A long ramp goes on in the next pieces of the stream, at the same pace.
        float change = Math.Max(Math.Abs(toLeft - left), Math.Abs(toRight - right));
        int whole = IsLooping ? (int)MathF.Ceiling(LoopRampFrames * Math.Min(1, change / Math.Max(Volume, 0.01f))) : RampFrames;
        int ramp = Math.Min(Math.Max(whole, RampFrames), frames);
        float part = Math.Min(1, ramp / (float)Math.Max(whole, 1));
        float nextLeft = left + (toLeft - left) * part, nextRight = right + (toRight - right) * part;
        Add(samples, stereo[..(2 * ramp)], (nextLeft - left) / ramp, (nextRight - right) / ramp);
        (left, right) = (nextLeft, nextRight);
        if (!IsPaused)
            Add(samples, stereo[(2 * ramp)..], 0, 0);
    }

    private bool IsWaiting(int frames)
    {
        if (recording.IsReady)
            return false;
        if (!IsPaused)
            delay += frames;
        if (delay > MostDelay && !IsLooping)
            Pass(frames);
        return true;
    }

    private void Add(short[] samples, Span<float> stereo, float slideLeft, float slideRight)
    {
        int ready = recording.Ready, frames = recording.Frames, channels = recording.Channels, other = channels - 1;
        double step = Step;
        const float scale = 1f / short.MaxValue;
        for (int i = 0; i < stereo.Length && position < ready; i += 2)
        {
            int at = (int)position, next = at + 1 < frames ? at + 1 : IsLooping ? 0 : at;
            float part = (float)(position - at);
            left += slideLeft;
            right += slideRight;
            at *= channels;
            next *= channels;
            stereo[i] += (samples[at] + (samples[next] - samples[at]) * part) * scale * left;
            stereo[i + 1] += (samples[at + other] + (samples[next + other] - samples[at + other]) * part) * scale * right;
            position += step;
            if (position < frames)
                continue;
            hasEnded = !IsLooping;
            if (hasEnded)
                return;
            position -= frames;
        }
    }
}
