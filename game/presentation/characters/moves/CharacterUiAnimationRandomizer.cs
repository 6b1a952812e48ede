using Modules.General;

/// <summary>In menus the same figure does something else each time it appears.</summary>
public sealed class CharacterUiAnimationRandomizer : Component
{
    [Authored] private Animator characterAnimator;
    [Authored] private List<int> randomValues = [];

    /// <summary>The animator's number that chooses what he does.</summary>
    [Authored] private string propertyName;

    [Authored] private CharacterEmotionsController? characterEmotions;
    [Authored] private List<EmotionType> randomEmotions = [];

    protected override void Created()
    {
        characterAnimator.SetInt(propertyName, randomValues.RandomObject());
        if (characterEmotions.Exists() && randomEmotions.Count > 0)
            characterEmotions.ShowEmotion(randomEmotions.RandomObject());
    }
}
