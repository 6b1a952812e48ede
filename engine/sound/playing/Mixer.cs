namespace Engine;

/// <summary>
/// Mixes all that plays into one stream. An open output pulls it with <see cref="Fill"/>; without one, time goes on in silence,
/// because the game waits for sounds to finish.
/// </summary>
public static class Mixer
{
    /// <summary>Frames per second of the stream.</summary>
    public const int Rate = 44100;

    /// <summary>An output that has not asked for sound in so many seconds is gone: somebody pulled the plug.</summary>
    private const double MostSilence = 0.5;

    /// <summary>Above this level (-2 dB) peaks are bent instead of cut.</summary>
    private const float Knee = 0.8f;

    private static readonly Lock gate = new();
    private static readonly List<Voice> voices = [];
    private static double sinceFill;
    private static float loudness = 1;

    /// <summary>Set by the output as long as it is open.</summary>
    public static bool HasOutput { get; set; }

    /// <summary>How many sounds play or pause now.</summary>
    public static int VoiceCount => voices.Count;

    /// <summary>Writes the next moment of everything that plays. Called by the output, on a thread of its own.</summary>
    /// <param name="stereo">Left and right in turns, between -1 and 1.</param>
    public static void Fill(Span<float> stereo)
    {
        stereo.Clear();
        // A game that rests in the background is silent, and its sounds wait with it.
        float from = loudness, to = Application.IsInBackground ? 0 : 1, slide = (to - from) / (stereo.Length / 2);
        loudness = to;
        lock (gate)
        {
            sinceFill = 0;
            if (from + to > 0)
                foreach (var voice in voices)
                    voice.Mix(stereo);
        }
        for (int i = 0; i < stereo.Length; i++)
            stereo[i] = Bend(stereo[i] * (from + slide * (i / 2)));
    }

    private static float Bend(float sample) =>
        MathF.Abs(sample) <= Knee ? sample : MathF.CopySign(Knee + (1 - Knee) * MathF.Tanh((MathF.Abs(sample) - Knee) / (1 - Knee)), sample);

    /// <summary>Lets time go by without a sound.</summary>
    public static void Advance(double seconds)
    {
        lock (gate)
            foreach (var voice in voices)
                voice.Pass(seconds * Rate);
    }

    /// <summary>Once a frame: shows the game how far all sounds have come.</summary>
    internal static void Run(double seconds)
    {
        lock (gate)
        {
            sinceFill += seconds;
            bool isHeard = HasOutput && sinceFill < MostSilence;
            if (!isHeard)
                Advance(seconds);
            foreach (var voice in voices)
            {
                if (isHeard)
                    voice.Prepare();
                voice.Show();
            }
            // Music that waits is made meanwhile, piece by piece: on a slow machine its screen would begin in silence.
            if (isHeard && Studio.IsIdle)
                voices.Find(static voice => voice.IsUnmade)?.PrepareAhead();
            voices.RemoveAll(isHeard ? static voice => voice.IsOver || voice.IsSilenced : static voice => voice.IsOver || voice.IsStopped);
        }
    }

    internal static void Start(Voice voice)
    {
        // A loop waits until it is really heard, or nothing else is wanted: pieces of music are started together, and all but one are paused.
        if (HasOutput && !voice.IsLooping)
            voice.Prepare();
        lock (gate)
            voices.Add(voice);
    }

    internal static void Seek(Voice voice, double seconds)
    {
        lock (gate)
            voice.Seek(seconds);
    }

    internal static void Reset()
    {
        lock (gate)
            voices.Clear();
        Studio.Reset();
    }
}
