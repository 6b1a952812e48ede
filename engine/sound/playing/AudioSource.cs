namespace Engine;

/// <summary>Plays a clip. Several sources may play the same one; a source that is switched off or destroyed falls silent.</summary>
public sealed class AudioSource : Component
{
    [Authored] private AudioClip? clip;
    [Authored] private float volume = 1;
    [Authored] private float pitch = 1;
    [Authored] private float pan;
    [Authored] private bool isLooping;
    [Authored] private bool isMuted;

    private Voice? voice;
    private double startTime;

    /// <summary>What is played. Another clip ends the one that sounds.</summary>
    public AudioClip? Clip
    {
        get => clip;
        set
        {
            if (clip == value)
                return;
            Stop();
            clip = value;
        }
    }

    /// <summary>0 is silence, 1 the level of the clip.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = Math.Max(0, value);
            Tune();
        }
    }

    /// <summary>Factor on speed and pitch.</summary>
    public float Pitch
    {
        get => pitch;
        set
        {
            pitch = value;
            Tune();
        }
    }

    /// <summary>-1 is left, 1 right.</summary>
    public float Pan
    {
        get => pan;
        set
        {
            pan = Math.Clamp(value, -1, 1);
            Tune();
        }
    }

    public bool IsLooping
    {
        get => isLooping;
        set
        {
            isLooping = value;
            Tune();
        }
    }

    /// <summary>Silent, while time goes on.</summary>
    public bool IsMuted
    {
        get => isMuted;
        set
        {
            isMuted = value;
            Tune();
        }
    }

    /// <summary>True from <see cref="Play"/> to the end, but not while it pauses.</summary>
    public bool IsPlaying => Sounding is { IsPaused: false };

    /// <summary>Playback time in seconds. It moves between two frames, and is 0 again at the end.</summary>
    public float Time
    {
        get => (float)(Sounding?.Time ?? startTime);
        set
        {
            if (Sounding is { } playing)
                Mixer.Seek(playing, value);
            else
                startTime = Math.Max(0, value);
        }
    }

    /// <summary>What a world with distances would hear; it is only kept.</summary>
    public AudioPlacement Placement { get; set; } = new();

    private Voice? Sounding => voice is { IsOver: false } ? voice : null;

    protected internal override void Disabled() => Stop();

    /// <summary>Plays from the beginning.</summary>
    public void Play()
    {
        double from = startTime;
        Stop();
        if (!clip.Exists() || !IsRunning)
            return;
        voice = new Voice(clip.NextTake());
        if (from > 0)
            voice.Seek(from);
        Tune();
        Mixer.Start(voice);
    }

    public void Pause()
    {
        if (Sounding is { } playing)
            playing.IsPaused = true;
    }

    /// <summary>Goes on where <see cref="Pause"/> held it.</summary>
    public void Resume()
    {
        if (Sounding is { } playing)
            playing.IsPaused = false;
    }

    public void Stop()
    {
        startTime = 0;
        if (voice is not null)
            voice.IsStopped = true;
        voice = null;
    }

    private void Tune()
    {
        if (voice is null)
            return;
        (voice.Volume, voice.Pitch, voice.Pan) = (volume, pitch, pan);
        (voice.IsLooping, voice.IsMuted) = (isLooping, isMuted);
    }
}
