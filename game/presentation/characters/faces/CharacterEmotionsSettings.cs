/// <summary>What the faces of a kind of people look like in each feeling.</summary>
public sealed partial class CharacterEmotionsSettings : Asset
{
    private static readonly int main = Shader.Property("_MainTex");
    private static readonly int pupil = Shader.Property("_Pupil_tex");
    private static readonly int eyelid = Shader.Property("_Eyelid_tex");
    private static readonly int eyeball = Shader.Property("_Eyeball_tex");
    private static readonly int pupilSize = Shader.Property("_PupilSize");

    [Authored] private Dictionary<EmotionType, List<CharacterEmotionSettings>> emotionsSettings;

    /// <summary>What goes on moving as long as the feeling lasts: eyes that blink, teeth that chatter.</summary>
    [Authored] private Dictionary<EmotionType, List<CharacterEmotionAnimationSettings>> emotionsAnimations;

    public CharacterEmotionsSettings() { }

    internal CharacterEmotionsSettings(
        Dictionary<EmotionType, List<CharacterEmotionSettings>> emotionsSettings,
        Dictionary<EmotionType, List<CharacterEmotionAnimationSettings>> emotionsAnimations
    ) => (this.emotionsSettings, this.emotionsAnimations) = (emotionsSettings, emotionsAnimations);

    internal bool Has(EmotionType type) => emotionsSettings.ContainsKey(type) || emotionsAnimations.ContainsKey(type);

    /// <summary>Draws a feeling on a face.</summary>
    /// <returns>What moves from now on; somebody has to go on with it.</returns>
    public List<PlayingAnimationSettings> SetSettingsByAnimationType(
        EmotionType type,
        Dictionary<CharacterEmotionObjectType, List<MeshRenderer>> renderers
    )
    {
        foreach (var part in emotionsSettings.GetValueOrDefault(type, []))
            if (renderers.TryGetValue(part.emotionObjectType, out var drawn))
            {
                Draw(drawn, part.emotionObjectType, part.texture, part.pupilTexture, part.eyelidTexture, part.eyeballTexture);
                if (part.emotionObjectType == CharacterEmotionObjectType.Eyes && part.pupilSize > 0)
                    foreach (var renderer in drawn)
                        renderer.Material?.Properties.Set(pupilSize, part.pupilSize);
            }

        var playing = new List<PlayingAnimationSettings>();
        foreach (var animation in emotionsAnimations.GetValueOrDefault(type, []))
            if (renderers.TryGetValue(animation.emotionObjectType, out var drawn))
            {
                var started = new PlayingAnimationSettings(animation.spritesSettings, drawn, animation.isRandomSequence);
                started.SwitchImage();
                playing.Add(started);
            }
        return playing;
    }

    /// <summary>Each face has materials of its own, so nobody else makes this face.</summary>
    internal static void Draw(
        List<MeshRenderer> renderers,
        CharacterEmotionObjectType part,
        Texture? texture,
        Texture? pupilTexture,
        Texture? eyelidTexture,
        Texture? eyeballTexture
    )
    {
        foreach (var renderer in renderers)
        {
            if (renderer.Material is not { } material)
                continue;
            if (part != CharacterEmotionObjectType.Eyes)
            {
                material.Properties.Set(main, texture);
                continue;
            }
            // One set of feelings serves eyes of all colours: it names no pupils.
            if (pupilTexture.Exists())
                material.Properties.Set(pupil, pupilTexture);
            material.Properties.Set(eyelid, eyelidTexture);
            material.Properties.Set(eyeball, eyeballTexture);
        }
    }
}
