using Engine.Synthesis;

namespace Engine;

/// <summary>
/// A sound that sources play. Its length is known at once; its samples are made in the background when somebody wants to hear them.
/// A clip may hold several takes of the same sound, so that what repeats often never sounds twice the same.
/// </summary>
public sealed class AudioClip : EngineObject
{
    // The game's own random numbers must not depend on what is heard.
    private static readonly Random dice = new();

    private readonly Recording[] takes;
    private int lastTake = -1;

    internal AudioClip(string name, params Recording[] takes)
    {
        Name = name;
        this.takes = takes;
        foreach (var take in takes)
            take.Clip = this;
    }

    /// <summary>A clip that is played from a recipe when it is needed.</summary>
    internal AudioClip(IWrittenSound recipe, SoundBook book, int frames, int takes)
        : this("", [.. Enumerable.Range(0, takes).Select(take => new Recording(frames, 2, Mixer.Rate, into => Play(recipe, book, take, into)))]) => Recipe = recipe;

    /// <summary>Length in seconds.</summary>
    public double Length => (double)Frames / Rate;

    /// <summary>Moments that the sound is made of; each holds a sample for every channel.</summary>
    public int Frames => takes[0].Frames;

    /// <summary>Frames per second.</summary>
    public int Rate => takes[0].Rate;

    public int Channels => takes[0].Channels;

    public int Takes => takes.Length;

    /// <summary>Written so that its end flows into its start.</summary>
    public bool IsLoop => Recipe?.IsLoop == true;

    internal IWrittenSound? Recipe { get; }

    /// <summary>True as soon as at least one take can be heard.</summary>
    public bool IsReady => Array.Exists(takes, static take => take.IsReady);

    /// <summary>A clip of samples between -1 and 1, channel by channel for each moment.</summary>
    public static AudioClip FromSamples(string name, ReadOnlySpan<float> samples, int channels = 1, int rate = Mixer.Rate) =>
        new(name, Recording.Of(samples, channels, rate));

    /// <summary>A clip that lasts, but cannot be heard: what is left of a sound whose file is broken.</summary>
    public static AudioClip Silent(string name, double seconds = 0.1) =>
        new(name, new Recording((int)Math.Ceiling(seconds * Mixer.Rate), 1, Mixer.Rate, static _ => { }));

    /// <summary>Reads a WAV or Ogg Vorbis file. A broken one is told once in the log, by name, and gives a silent clip.</summary>
    public static AudioClip FromFile(string name, byte[] file)
    {
        try
        {
            return new AudioClip(name, SoundFile.Read(file));
        }
        catch (Exception fault) when (fault is not OutOfMemoryException)
        {
            Log.Error($"The sound '{name}' cannot be read and stays silent: {fault.Message}");
            return Silent(name);
        }
    }

    /// <summary>Lets the samples be made now, so that the first play does not wait for them.</summary>
    public void Prepare()
    {
        foreach (var take in takes)
            Studio.Add(take);
    }

    private protected override void Release()
    {
        foreach (var take in takes)
            take.Release();
    }

    /// <summary>The take to be heard next: rather one that is ready, and rather another than the one before.</summary>
    internal Recording NextTake()
    {
        int start = dice.Next(takes.Length), best = start;
        for (int i = 0; i < takes.Length; i++)
        {
            int other = (start + i) % takes.Length;
            if (Worth(other) > Worth(best))
                best = other;
        }
        lastTake = best;
        return takes[best];
    }

    private static void Play(IWrittenSound recipe, SoundBook book, int take, Recording into)
    {
        using var tape = recipe.Master(book, into.Clip!.Name, take);
        into.Write(tape.Left, tape.Right);
    }

    private int Worth(int take) => (takes[take].IsReady ? 2 : 0) + (take == lastTake ? 0 : 1);
}
