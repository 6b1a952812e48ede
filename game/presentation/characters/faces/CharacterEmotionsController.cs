using Quellan.Data;

/// <summary>Shows feelings on a face.</summary>
public sealed class CharacterEmotionsController : Component
{
    [Authored] private Character? character;

    /// <summary>Whose feelings these are where there is only a face.</summary>
    [Authored] private CharacterType characterType;

    /// <summary>What draws eyes, mouth and brows.</summary>
    [Authored] private Dictionary<CharacterEmotionObjectType, List<MeshRenderer>> emotionsObjects;

    [Authored] private CharacterEmotionsSettings? emotionsSettings;

    private List<PlayingAnimationSettings> playingAnimations = [];

    /// <summary>Those that were authored, or else those of this kind of people. Nothing where there are none.</summary>
    public CharacterEmotionsSettings? CharacterEmotionsSettings
    {
        get
        {
            if (!emotionsSettings.Exists())
            {
                var who = character.Exists() ? character.CharacterType : characterType;
                emotionsSettings = DataHub.Instance.Characters.GetEmotionSettingsByCharacter(who);
            }
            return emotionsSettings;
        }
    }

    public void ShowEmotion(EmotionType type)
    {
        playingAnimations.Clear();
        if (CharacterEmotionsSettings is { } settings)
            playingAnimations = settings.SetSettingsByAnimationType(type, emotionsObjects);
    }

    protected override void Update()
    {
        foreach (var animation in playingAnimations)
        {
            animation.Update(Time.Frame);
            if (!animation.IsPlaying)
                animation.SwitchImage();
        }
    }

    protected override void Disabled() => playingAnimations.Clear();
}
