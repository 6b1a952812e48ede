namespace Modules.General;

/// <summary>One playing sound, as its caller holds it.</summary>
public interface IAudioSourceWrapper
{
    bool IsValid { get; }

    /// <summary>It has been heard to its end. A loop is never done.</summary>
    bool IsDone { get; }

    Action<IAudioSourceWrapper>? FinishPlayCallback { get; }
    AudioSource Source { get; }

    /// <summary>Playback time in seconds.</summary>
    float Time { get; }

    bool IsMuted { get; set; }
    float Volume { get; set; }
    bool Loop { get; set; }
}
