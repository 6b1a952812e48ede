namespace Modules.UiKit;

/// <summary>Clips by their names, for games that keep them in one file.</summary>
public sealed class UiSoundStorage : Asset
{
    [Authored] private List<AudioClip> clips = [];

    public AudioClip? GetSound(string audioClipName) => clips.Find(clip => clip.Name == audioClipName);
}
