using Modules.General;

namespace Modules.UiKit;

public enum UiSoundTriggerType
{
    None = 0,
    OnClick = 1,
    OnEnabled = 2,
    OnDisabled = 3,
    OnStarted = 4,
    OnDestroyed = 5,
}

/// <summary>Gives a button or panel its sound, at one moment.</summary>
public sealed class UiSoundPlayer : Component, IPointerClick
{
    public enum UiType
    {
        Custom = 0,
        Preset = 1,
    }

    [Authored] private UiType uiType;
    [Authored(Choices = nameof(GetPresetId))] private string presetId = UiSoundSettings.DefaultPreset;
    [Authored] private UiSoundTriggerType trigger = UiSoundTriggerType.OnClick;
    [Authored] private string sound = "";
    [Authored] private string customSoundKey = "";
    [Authored] private HapticType vibrationType = HapticType.None;
    [Authored] private AudioClip? clip;

    private Button? button;

    public static List<string> GetPresetId => UiSoundSettings.GetTapticPresetsKey();

    public bool IsCustomType => uiType == UiType.Custom;

    public void Play()
    {
        if (!IsCustomType)
        {
            UiSoundSettings.PlayTapticPreset(presetId);
            return;
        }
        if (Services.GetService<ISoundManager>() is { } sounds)
            UiSound.Play(sounds, customSoundKey, sound, clip);
        else
            UiSound.PlayAlone(clip);
        UiSound.Touch(vibrationType);
    }

    void IPointerClick.PointerClick(PointerEvent pointer)
    {
        button = button.OrNone() ?? GetAbove<Button>(evenInactive: true);
        if (button is null or { CanBeUsed: true })
            PlayAt(UiSoundTriggerType.OnClick);
    }

    protected override void Started() => PlayAt(UiSoundTriggerType.OnStarted);

    protected override void Enabled() => PlayAt(UiSoundTriggerType.OnEnabled);

    protected override void Disabled() => PlayAt(UiSoundTriggerType.OnDisabled);

    protected override void Destroyed() => PlayAt(UiSoundTriggerType.OnDestroyed);

    private void PlayAt(UiSoundTriggerType moment)
    {
        if (trigger == moment)
            Play();
    }
}
