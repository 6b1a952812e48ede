using static CharacterEmotionsSettings;

/// <summary>A part of a face that is changing: a few pictures, one after the other or as chance will have it.</summary>
public sealed class PlayingAnimationSettings(List<SpriteSwitchSettings> settings, List<MeshRenderer> renderer, bool isRandomSequence)
{
    private int currentTextureIndex = -1;
    private float currentDelay;
    private float currentPlayingTime;

    /// <summary>The picture stays.</summary>
    public bool IsPlaying => currentPlayingTime < currentDelay;

    public void Update(float time) => currentPlayingTime += time;

    /// <summary>Shows the next picture.</summary>
    public void SwitchImage()
    {
        if (settings.Count == 0)
            return;
        currentTextureIndex = isRandomSequence ? Chance.Between(0, settings.Count) : (currentTextureIndex + 1) % settings.Count;
        var shown = settings[currentTextureIndex];
        var range = shown.switchDelayRange;
        currentDelay = shown.isRandomDelay ? Chance.Between(range.X, range.Y) : shown.switchDelay;
        currentPlayingTime = 0;
        Draw(renderer, shown.emotionObjectType, shown.sprite, shown.pupilSprite, shown.eyelidSprite, shown.eyeballSprite);
    }
}
