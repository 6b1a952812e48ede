using Kvor.Services;
using Modules.General;

/// <summary>A thing that is heard as long as it is there.</summary>
public sealed class SpecialSoundPlayerForItem : Component
{
    [Authored]
    private string soundKey = "";

    [Authored]
    private bool isRandomSounds;

    [Authored]
    private List<string> randomSounds = [];

    private IAudioSourceWrapper? sound;

    protected override void Started() => sound = ServicesHub.Instance.Sounds.Play(isRandomSounds ? randomSounds.RandomObject() ?? soundKey : soundKey);

    protected override void Disabled() => ServicesHub.Instance.Sounds.Stop(sound);
}
