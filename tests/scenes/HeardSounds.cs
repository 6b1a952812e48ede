using Modules.Sound.Catalogue;

namespace Scenes;

/// <summary>Writes what is heard, and how loud.</summary>
public sealed class HeardSounds : Component
{
    protected override void LateUpdate() =>
        Get<Label>()!.Text = string.Join(
            '\n',
            SoundsManager.GetPlayingAudioObjects("", includePausedAudio: true).Select(static sound => $"{sound.SoundID} {sound.TotalVolume:0.0}{(sound.IsPaused ? " paused" : "")}")
        );
}
