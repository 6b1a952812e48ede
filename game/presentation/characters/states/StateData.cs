public sealed partial class CharacterAnimationData
{
    /// <summary>One state: what is done, shown and said. Each may be one thing, one of many, or (but for sounds) many in turn.</summary>
    public struct StateData
    {
        public bool isAnimationsSequence;
        public bool isRandomAnimations;
        public AnimTrigger animTrigger;
        public List<AnimTrigger> animTriggersSequence;
        public List<AnimTrigger> animTriggersRandom;

        public bool isEmotionsSequence;
        public bool isRandomEmotions;
        public EmotionType emotionTrigger;
        public List<EmotionType> emotionTriggersSequence;
        public List<EmotionType> emotionTriggersRandom;

        /// <summary>Counts for the sound that follows, too.</summary>
        public bool isRandomSounds;
        public StateSoundKeys stateSound;
        public List<StateSoundKeys> stateSounds;

        /// <summary>When the first sound ends, another follows.</summary>
        public bool isPlaySoundAfter;
        public bool isRandomAfterSounds;
        public StateSoundKeys stateAfterSound;
        public List<StateSoundKeys> stateAfterSounds;

        internal readonly IEnumerable<AnimTrigger> Triggers => [animTrigger, .. animTriggersSequence, .. animTriggersRandom];

        internal readonly IEnumerable<EmotionType> Emotions => [emotionTrigger, .. emotionTriggersSequence, .. emotionTriggersRandom];
    }
}
