namespace Modules.UiKit;

public partial class UiScreenResultUnlock
{
    /// <summary>A star of the result, and the dark place on which it lands.</summary>
    public sealed class LevelCompleteStar
    {
        [Authored] private Image back;
        [Authored] private Image icon;

        /// <summary>Plays where it lands.</summary>
        [Authored] private ParticleEffect particle;

        /// <summary>Knows "land" and "leave". Without one the place lights up, and the star grows on it.</summary>
        [Authored] private Animator? animator;

        public Image Back => back;

        public Image Icon => icon;

        public ParticleEffect Particle => particle;

        internal void Clear()
        {
            if (animator is not null)
                return;
            back.SetAlpha(0);
            icon.Transform.LocalScale = Vector3.Zero;
        }

        internal void ShowPlace(float seconds, UiScreen screen)
        {
            if (animator is null)
                back.FadeTo(1, seconds).Unscaled().For(screen);
        }

        internal void Land(float seconds, Curve? curve, UiScreen screen)
        {
            if (animator is null)
                icon.ScaleTo(1, seconds, curve).Unscaled().For(screen);
            else
                animator.SetTrigger("land");
        }

        /// <summary>Another one flies on in its place.</summary>
        internal void Leave()
        {
            if (animator is null)
                icon.Transform.LocalScale = Vector3.Zero;
            else
                animator.SetTrigger("leave");
        }
    }
}
