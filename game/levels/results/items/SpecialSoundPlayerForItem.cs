using Kvor.Services;
using Modules.General;

/// <summary>A thing that is heard as long as it is there.</summary>
public sealed class SpecialSoundPlayerForItem : Component
{
    [Service] private ISoundsService sounds;

    [Authored] private string soundKey = "";
    [Authored] private bool isRandomSounds;
    [Authored] private List<string> randomSounds = [];

    private IAudioSourceWrapper? sound;

    protected override void Started() => sound = sounds.Play(isRandomSounds ? randomSounds.RandomObject() ?? soundKey : soundKey);

    protected override void Disabled() => sounds.Stop(sound);
}
