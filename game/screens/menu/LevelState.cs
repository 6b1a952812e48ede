namespace Kvor.Gui;

public sealed partial class MenuProgressLevelItem
{
    /// <summary>How a level looks that is done, next or to come.</summary>
    public sealed class LevelState
    {
        public enum State
        {
            None = 0,
            Done = 1,
            RecentlyDone = 2,
            InProgress = 3,
            Locked = 4,
        }

        /// <summary>Between two bounces and the next two.</summary>
        private const float Rest = 0.9f;

        /// <summary>Colours what is next, and draws the tick.</summary>
        [Authored] private Animator animator;

        /// <summary>What bounces.</summary>
        [Authored] private Transform stateRoot;

        [Authored] private SceneObject levelDoneImageBack;
        [Authored] private SceneObject checkImage;
        [Authored] private Image contentImage;

        /// <summary>There and back.</summary>
        [Authored] private Curve bounceCurve;

        [Authored] private float animScale = 1.15f;
        [Authored] private float scaleDuration = 0.4f;

        private Sequence? movementSequence;

        /// <summary>What a level brings that is still to play. None leaves it as it is.</summary>
        public Sprite? Picture
        {
            set => contentImage.Sprite = value ?? contentImage.Sprite;
        }

        /// <summary>What was just done gets its tick later.</summary>
        public void SetState(State state)
        {
            if (state == State.None)
                return;
            bool isDone = state is State.Done or State.RecentlyDone;
            contentImage.Owner.IsActive = !isDone;
            levelDoneImageBack.IsActive = isDone;
            checkImage.IsActive = state == State.Done;
            animator.SetTrigger($"{state}");
        }

        /// <summary>The tick pops up and draws itself.</summary>
        public Tween EnableCheckAnimation()
        {
            checkImage.IsActive = true;
            checkImage.Transform.LocalScale = Vector3.Zero;
            return checkImage.ScaleTo(1, 0.4f, Ease.OutBack).Unscaled();
        }

        /// <param name="isBlink">Off: it comes to rest.</param>
        /// <param name="delay">Seconds before every two bounces.</param>
        public void StartIdleBounce(bool isBlink, float delay)
        {
            if (isBlink)
            {
                movementSequence ??= new Sequence().Wait(delay).Then(Bounce()).Then(Bounce()).Wait(Rest).Loops().Unscaled().EndsWith(stateRoot);
            }
            else if (movementSequence is not null)
            {
                KillSequence();
                movementSequence = null;
                stateRoot.LocalScale = Vector3.One;
            }

            Tween Bounce() => stateRoot.ScaleTo(animScale, scaleDuration, bounceCurve);
        }

        public void KillSequence() => movementSequence.Kill();
    }
}
