namespace Engine;

/// <summary>
/// The samples of one take. Their number is known from the beginning; the samples come later, on a thread of the <see cref="Studio"/>,
/// and may be heard while the rest is still being written.
/// </summary>
/// <param name="frames">Moments in time; each holds one sample for every channel.</param>
/// <param name="make">Calls <see cref="Write"/> until the recording is full.</param>
internal sealed class Recording(int frames, int channels, int rate, Action<Recording> make)
{
    private short[] samples = [];
    private int written;
    private int ready;

    /// <summary>The clip that it belongs to.</summary>
    public AudioClip? Clip { get; set; }

    /// <summary>At least one: a sound without any length would never be seen to play.</summary>
    public int Frames { get; } = Math.Max(1, frames);

    public int Channels { get; } = channels;

    public int Rate { get; } = rate;

    /// <summary>Frames that can be heard already. Read it before <see cref="Samples"/>.</summary>
    public int Ready => Volatile.Read(ref ready);

    public bool IsReady => Ready > 0;

    /// <summary>Handed to the studio; it alone writes this, under its lock.</summary>
    public bool WasAsked { get; set; }

    /// <summary>Shorter than <see cref="Ready"/> says where the recording failed or was released: the rest passes in silence.</summary>
    public short[] Samples => samples;

    public static Recording Of(ReadOnlySpan<float> sound, int channels, int rate)
    {
        var recording = new Recording(sound.Length / channels, channels, rate, static _ => { });
        recording.Write(sound);
        recording.WasAsked = true;
        return recording;
    }

    /// <summary>Adds samples between -1 and 1 behind those that are there; from now on they can be heard.</summary>
    public void Write(ReadOnlySpan<float> sound)
    {
        if (samples.Length == 0)
            samples = new short[Frames * Channels];
        int count = Math.Min(sound.Length, samples.Length - written);
        for (int i = 0; i < count; i++)
            samples[written + i] = ToShort(sound[i]);
        written += count;
        Volatile.Write(ref ready, written / Channels);
    }

    /// <summary>Writes the whole stereo sound at once.</summary>
    public void Write(ReadOnlySpan<float> left, ReadOnlySpan<float> right)
    {
        short[] all = new short[Frames * 2];
        for (int i = 0; i < Math.Min(Frames, left.Length); i++)
            (all[2 * i], all[2 * i + 1]) = (ToShort(left[i]), ToShort(right[i]));
        samples = all;
        Volatile.Write(ref ready, Frames);
    }

    /// <summary>Runs on a thread of the studio. Whatever goes wrong, the recording passes: the game goes on without this sound.</summary>
    public void Make()
    {
        try
        {
            make(this);
        }
        catch (Exception fault)
        {
            Log.Error($"The sound '{Clip?.Name}' cannot be made and stays silent: {fault.Message}");
        }
        Volatile.Write(ref ready, Frames);
    }

    public void Release() => samples = [];

    private static short ToShort(float sample) => (short)MathF.Round(Math.Clamp(sample, -1, 1) * short.MaxValue);
}
