namespace Modules.UiKit;

public enum ChestItemState
{
    Closed = 0,
    Opening = 1,
    Opened = 2,
}

/// <summary>One of the nine. What comes out of it is known when it is opened.</summary>
public sealed class ChestItem : Component
{
    /// <summary>From the press to the prize.</summary>
    private const float OpeningSeconds = 1;

    [Authored] private ChestAnimator chestAnimator;

    /// <summary>What comes when it is its turn.</summary>
    [Authored] private SceneObject chest;
    [Authored] private Button button;
    [Authored] private Transform prizeTransform;
    [Authored] private Image prizeIcon;
    [Authored] private Image coinsImage;
    [Authored] private Label coinsAmount;
    [Authored] private ParticleEffect confetti;
    [Authored] private float prizeShowDuration = 1;

    /// <summary>So long its key is on the way.</summary>
    [field: Authored] public float KeySeconds { get; }

    public event Action<ChestItem>? Pressed;

    public ChestItemState State { get; private set; }

    public bool IsOpening => State == ChestItemState.Opening;

    public Transform Prize => prizeTransform;

    public Vector3 Lock => chest.Transform.Position;

    public void Initialize()
    {
        State = ChestItemState.Closed;
        prizeTransform.Owner.IsActive = false;
        chest.IsActive = false;
    }

    /// <summary>Whoever is still falling cannot be opened.</summary>
    public void TurnOffButtonUntilAnimationEvent()
    {
        button.IsInteractable = false;
        chestAnimator.AppearanceExit = () => button.IsInteractable = State == ChestItemState.Closed;
    }

    public void Appear()
    {
        chest.IsActive = true;
        chestAnimator.Initialize();
    }

    public void Open(Reward prize, Action onAnimationOpened)
    {
        button.IsInteractable = false;
        State = ChestItemState.Opening;
        At(KeySeconds, chestAnimator.Open);
        At(OpeningSeconds, () =>
        {
            State = ChestItemState.Opened;
            confetti.Play();
            Show(prize);
            onAnimationOpened();
        });
    }

    protected override void Enabled() => button.Clicked += Press;

    protected override void Disabled() => button.Clicked -= Press;

    private void Press() => Pressed.Raise(this);

    private void Show(Reward prize)
    {
        bool isMoney = prize.Amount != 0;
        coinsImage.Owner.IsActive = coinsAmount.Owner.IsActive = isMoney;
        prizeIcon.Owner.IsActive = !isMoney;
        if (isMoney)
            coinsAmount.Text = $"+{prize.Amount}";
        else
            prizeIcon.Sprite = prize.Icon ?? prizeIcon.Sprite;
        prizeTransform.Owner.IsActive = true;
        prizeTransform.LocalScale = Vector3.Zero;
        prizeTransform.ScaleTo(1, prizeShowDuration, Ease.OutBack).Unscaled().EndsWith(this);
    }

    private void At(float seconds, Action action) => Tween.After(seconds, action).EndsWith(this);
}
