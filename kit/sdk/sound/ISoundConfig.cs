namespace Modules.General;

/// <summary>What one sound of the catalogue sets on the source that plays it.</summary>
public interface ISoundConfig
{
    AudioClip? Clip { get; set; }
    AudioGroup? OutputGroup { get; set; }
    bool Loop { get; set; }
    int Priority { get; set; }
    float Volume { get; set; }
    float Pitch { get; set; }
    float StereoPan { get; set; }
    float SpatialBlend { get; set; }
    float DopplerLevel { get; set; }
    int Spread { get; set; }
    AudioRolloff RolloffMode { get; set; }
    float MinDistance { get; set; }
    float MaxDistance { get; set; }

    void Initialize(AudioClip currentClip);
}
