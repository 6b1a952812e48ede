public sealed partial class CharacterEmotionsSettings
{
    /// <summary>One part of a face in a feeling. Eyes have three textures, the others one.</summary>
    public struct CharacterEmotionSettings
    {
        public CharacterEmotionObjectType emotionObjectType;
        public Texture? texture;

        /// <summary>Nothing keeps the pupils that the face was born with.</summary>
        public Texture? pupilTexture;
        public Texture? eyelidTexture;
        public Texture? eyeballTexture;

        /// <summary>1 is as usual; 0 leaves them as they are.</summary>
        public float pupilSize;
    }

    /// <summary>A part of a face that goes on changing.</summary>
    public struct CharacterEmotionAnimationSettings
    {
        public CharacterEmotionObjectType emotionObjectType;
        public List<SpriteSwitchSettings> spritesSettings;
        public bool isRandomSequence;
    }

    /// <summary>One picture of it, and how long it stays.</summary>
    public struct SpriteSwitchSettings
    {
        public CharacterEmotionObjectType emotionObjectType;
        public Texture? sprite;
        public Texture? pupilSprite;
        public Texture? eyelidSprite;
        public Texture? eyeballSprite;
        public bool isRandomDelay;

        /// <summary>In seconds.</summary>
        public float switchDelay;

        /// <summary>The shortest and the longest time, where chance decides.</summary>
        public Vector2 switchDelayRange;
    }
}
