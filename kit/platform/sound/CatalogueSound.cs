using Modules.General;

namespace Modules.Sound;

/// <summary>How the catalogue writes a sound: <c>water: { clip: Sounds/Liquids/water, loop: yes }</c>. The clip is loaded by the play that first needs it.</summary>
internal sealed class CatalogueSound
{
    public required AssetPath<AudioClip> Clip { get; init; }

    public SoundType Type { get; init; }

    public bool Loop { get; init; }

    public float Volume { get; init; } = 1;

    /// <summary>Is loaded and made ready at the start, because its first use must not be late.</summary>
    public bool Preload { get; init; }
}
