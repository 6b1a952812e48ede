namespace Modules.UiKit;

/// <summary>Shows a slot of the wheel.</summary>
public class RouletteElement : Component
{
    [Authored] private Image backImage;
    [Authored] private Image activeIcon;
    [Authored] private Image claimedIcon;
    [Authored] private Label textInfo;
    [Authored] private SceneObject availableRoot;
    [Authored] private SceneObject claimedRoot;
    [Authored] private ParticleEffect idleRewardEffect;

    /// <summary>How the prize comes out of its slot.</summary>
    [Authored] private ClipPlayer? winMove;

    public virtual RouletteRewardContainer? RouletteRewardContainer { get; private set; }

    public Transform Prize => activeIcon.Transform;

    public virtual void Initialize(RouletteRewardContainer container)
    {
        RouletteRewardContainer = container;
        var reward = container.reward;
        activeIcon.Sprite = reward.Icon;
        claimedIcon.Sprite = reward.InactiveIcon;
        textInfo.Owner.IsActive = reward.Type == RewardType.Currency;
        textInfo.Text = $"{reward.Amount}";
    }

    public virtual void RefreshVisual()
    {
        bool isActive = RouletteRewardContainer is { isActive: true };
        (availableRoot.IsActive, claimedRoot.IsActive) = (isActive, !isActive);
    }

    public virtual void ShowWinEffect()
    {
        idleRewardEffect.Play();
        winMove?.Play();
    }

    /// <summary>And the prize lies in its slot again.</summary>
    public virtual void HideWinEffect()
    {
        idleRewardEffect.Stop();
        winMove?.Stop();
        winMove?.PoseAt(0);
    }

    public virtual void SetBackColor(Color color) => backImage.Color = color;

    protected override void Enabled() => idleRewardEffect.Stop();
}
