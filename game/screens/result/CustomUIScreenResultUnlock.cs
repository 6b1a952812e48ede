using Kvor.Services;
using Modules.General;
using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>What a level has paid: a cart with the coins, its stars, and more of both for a film. What is chosen is paid at once; the rest only shows it.</summary>
public sealed class CustomUIScreenResultUnlock : UiScreen
{
    private const float FirstStar = 0.6f;
    private const float StarFall = 0.22f;
    private const float StarStep = 0.25f;
    private const float HideDelay = 1;

    private static readonly string[] notes = ["star_mini_01", "star_mini_02", "star_mini_03"];

    [Service] private ISoundsService sounds;
    [Service] private IVibrationService vibration;
    [Service] private IPlayerDataService player;

    [Authored] private List<Animator> stars = [];
    [Authored] private Animator cart;

    /// <summary>Whoever plays rides in it.</summary>
    [Authored] private Transform seat;
    [Authored] private AnimatorController rider;
    [Authored] private Label moneyRewardLabel;
    [Authored] private Label moneyRewardMultiplierLabel;
    [Authored] private MoneyWidget moneyWidget;
    [Authored] private ParticleEffect rewardParticle;
    [Authored] private List<ParticleEffect> startParticles = [];
    [Authored] private CanvasGroup coinsRewardButtonGroup;
    [Authored] private RewardedVideoButton coinsRewardedButton;

    private ResultUnlockSettings settings = new();
    private Character? hero;
    private int coinsReward;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        // The state's events stay outside: the record closes the state itself, and twice would skip what comes after the result.
        base.Initialize(settings, null);
        this.settings = (ResultUnlockSettings)settings!;
        coinsReward = this.settings.CoinsReward;
        moneyRewardLabel.Text = "+0";
        moneyRewardMultiplierLabel.Text = $"×{this.settings.CoinsRewardMultiplier}";
        moneyWidget.Owner.IsActive = false;
        moneyWidget.Initialize(this.settings.GetCurrency?.Invoke() ?? 0);
        coinsRewardedButton.Initialize("ResultCoinsReward");
        coinsRewardedButton.SetInteractable(false);
        (coinsRewardButtonGroup.Alpha, coinsRewardButtonGroup.IsInteractable) = (0, false);
        Seat();
    }

    protected override void Enabled()
    {
        base.Enabled();
        coinsRewardedButton.OnRewardedVideoButtonShow += Multiply;
        coinsRewardedButton.OnSkipButtonClick += Pay;
    }

    protected override void Disabled()
    {
        coinsRewardedButton.OnRewardedVideoButtonShow -= Multiply;
        coinsRewardedButton.OnSkipButtonClick -= Pay;
        base.Disabled();
    }

    protected override void OnShow()
    {
        base.OnShow();
        KitServices.GetService<IUiAdsController>()?.TryShowBeforeResultInterstitial(null);
        foreach (var paper in startParticles)
            paper.Play();
        int count = Math.Clamp(settings.StarsReward, 0, stars.Count);
        for (int i = 0; i < count; i++)
            Land(i);
        At(0.7f, () => sounds.Play("coins_money_spread_on"));
        Tween.Value(0f, coinsReward, 0.5f, sum => moneyRewardLabel.Text = $"+{sum:0}", Ease.OutQuad).Delayed(0.8f).Unscaled().For(this).EndsWith(this);
        At(FirstStar + StarStep * Math.Max(0, count - 1) + StarFall + 0.03f, () => Bang(count));
    }

    protected override void OnHide()
    {
        base.OnHide();
        KitServices.GetService<IUiAdsController>()?.TryShowAfterResultInterstitial(null);
    }

    /// <summary>The plumber of today takes his seat.</summary>
    private void Seat()
    {
        for (int i = seat.ChildCount - 1; i >= 0; i--)
            seat.Child(i).Owner.DestroyNow();
        hero = DataHub.Instance.Characters.GetCharacterTemplateByType(player.Skins.PlumberSkin)?.Copy(seat);
        if (hero?.Get<Animator>() is { } animator)
            animator.Controller = rider;
    }

    private void Land(int index)
    {
        At(FirstStar + StarStep * index, () => stars[index].SetTrigger("land"));
        At(FirstStar + StarStep * index + StarFall, () =>
        {
            sounds.Play(notes[index % notes.Length]);
            vibration.PlayVibration(HapticType.LightImpact);
            stars[index].GetBelow<ParticleEffect>()?.Play();
        });
    }

    /// <summary>The last star has landed: he jumps for joy, and the player may go on.</summary>
    private void Bang(int count)
    {
        if (count > 0)
            Animator?.SetTrigger("bang");
        hero?.Get<Animator>()?.SetTrigger("jump");
        coinsRewardButtonGroup.FadeTo(1, 0.2f).Unscaled().EndsWith(this);
        coinsRewardButtonGroup.IsInteractable = true;
        coinsRewardedButton.SetInteractable(true);
    }

    private void Multiply(RewardedVideoShowingAdsState offer, AdActionResultType result, float reward)
    {
        if (result != AdActionResultType.Success)
            return;
        if (offer == RewardedVideoShowingAdsState.Rewarded)
        {
            coinsReward *= settings.CoinsRewardMultiplier;
            moneyRewardLabel.Text = $"+{coinsReward}";
        }
        Pay();
    }

    private void Pay()
    {
        if (!coinsRewardButtonGroup.IsInteractable)
            return;
        coinsRewardButtonGroup.IsInteractable = false;
        coinsRewardedButton.SetInteractable(false);
        vibration.PlayVibration(HapticType.LightImpact);
        settings.OnGetCoins?.Invoke(coinsReward);
        Animator?.SetTrigger("pay");
        cart.SetTrigger("pay");
        rewardParticle.Play();
        coinsRewardButtonGroup.FadeTo(0, 0.12f).Unscaled().EndsWith(this);
        moneyWidget.Owner.IsActive = true;
        sounds.Play("money_flying");
        moneyWidget.CreateVisualMoney(moneyRewardLabel.Transform, 0);
        moneyWidget.SetValueWithBounce(settings.GetCurrency?.Invoke() ?? 0);
        At(HideDelay, () => CustomFade.Cover(CustomFade.FadeType.WaveFade, Leave));
    }

    private void Leave()
    {
        UiManager?.Hide(ItemType!, null, null);
        settings.OnHide?.Invoke();
    }

    private void At(float seconds, Action action) => Tween.After(seconds, action).For(this).EndsWith(this);
}
