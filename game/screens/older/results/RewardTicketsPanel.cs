using Kvor.Services;

namespace Kvor.Gui;

/// <summary>Pops in and says how much there is.</summary>
public sealed class RewardTicketsPanel : Component
{
    [Authored] private Label rewardAmountText;
    [Authored] private Button buttonGet;
    [Authored] private ParticleEffect[] particles;

    /// <summary>Knows "Show" and "Hide".</summary>
    [Authored] private Animator panelAnimator;

    [Service] private ISoundsService sounds;

    public event Action? PrepareClose;

    public static RewardTicketsPanel Create(IRewardItem item)
    {
        var panel = Assets.Load<RewardTicketsPanel>(Paths.Screens.RewardTicketsPanel)!.Copy(GameManager.Instance!.LateGuiRoot?.Transform);
        panel.Initialize(item);
        return panel;
    }

    public void Initialize(IRewardItem item) => rewardAmountText.Text = MoneyFormat.GetString(item.RewardAmount);

    public void Show() => panelAnimator.SetTrigger("Show");

    public void Hide()
    {
        panelAnimator.SetTrigger("Hide");
        foreach (var effect in particles)
            effect.Stop();
    }

    /// <summary>Called by the clip that shows it.</summary>
    public void OnItemShow()
    {
        foreach (var effect in particles)
            effect.Play();
        sounds.Play("confetti_drop");
    }

    protected override void Enabled() => buttonGet.Clicked += Take;

    protected override void Disabled() => buttonGet.Clicked -= Take;

    private void Take()
    {
        Hide();
        PrepareClose.Raise();
        Owner.Destroy();
    }
}
