/// <summary>Hands on what a figure is asked to do to the animator beside it.</summary>
public sealed class CharacterAnimationController : Component
{
    [Authored] private List<ClipInfo> clips = [];

    private Animator? characterAnimator;

    public void Initialize() => characterAnimator = Get<Animator>();

    public void RunAnimation(AnimTrigger stateType)
    {
        if (!characterAnimator.Exists())
            Initialize();
        characterAnimator?.SetTrigger(stateType.ToString());
    }

    /// <summary>Seconds; 0 for what has no clip of its own.</summary>
    public float GetDurationClip(AnimTrigger stateType)
    {
        foreach (var info in clips)
            if (info.characterState == stateType)
                return info.clip.Length;
        return 0;
    }

    public struct ClipInfo
    {
        public AnimTrigger characterState;
        public AnimationClip clip;
    }
}
