using Kvor.Services;
using Modules.General;
using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>The game's result: whoever played rides in on a cart full of coins. Every way out of it is washed over by a wave.</summary>
public sealed class CustomUIScreenResultUnlock : UiScreenResultUnlock
{
    private const string Coins = "pay";

    [Service] private ISoundsService sounds;
    [Service] private IVibrationService vibration;
    [Service] private IPlayerDataService player;

    [Authored] private Animator cart;

    /// <summary>Whoever plays rides in it.</summary>
    [Authored] private Transform seat;
    [Authored] private AnimatorController rider;

    /// <summary>What the stars build.</summary>
    [Authored] private Animator plan;
    [Authored] private Transform hammersRoot;
    [Authored] private SceneObject hammers;

    private Character? hero;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        // The state's events stay outside: the record closes the state itself, and twice would skip what comes after the result.
        base.Initialize(settings, null);
        MoneyRewardLabel.Text = "+0";
        MoneyWidget.Owner.IsActive = false;
        Seat();
    }

    public override void Hide() => DoFade(base.Hide);

    protected override void OnShow()
    {
        base.OnShow();
        if (IsStarsPart)
        {
            Animator?.SetTrigger("stars");
            return;
        }
        At(0.7f, CountCoins);
    }

    protected override void PlayStarsEffect(int starIndex)
    {
        base.PlayStarsEffect(starIndex);
        vibration.PlayVibration(HapticType.LightImpact);
    }

    /// <summary>He jumps for joy.</summary>
    protected override void StarsHaveLanded()
    {
        if (ShownStars > 0 && !IsStarsPart)
            Animator?.SetTrigger("bang");
        hero?.Get<Animator>()?.SetTrigger("jump");
        base.StarsHaveLanded();
    }

    protected override void ShowPayment()
    {
        vibration.PlayVibration(HapticType.LightImpact);
        MoneyRewardLabel.Text = $"+{CoinsReward}";
        Animator?.SetTrigger(Coins);
        cart.SetTrigger(Coins);
        MoneyWidget.Owner.IsActive = true;
        // Counted from the first coin on.
        MoneyWidget.SetValueWithBounce(Settings.GetCurrency?.Invoke() ?? 0);
        sounds.Play("money_flying");
    }

    /// <summary>In this game the town asks for its stars itself, on the next screen.</summary>
    protected override void SwitchCoinsToStars() => Hide();

    // ---- what the stars build, where the settings begin with it

    protected override void ShowStar()
    {
        plan.SetTrigger("star");
        sounds.Play("star_mini_03");
    }

    protected override void ShowFull()
    {
        plan.SetTrigger("full");
        Animator?.SetTrigger("full");
        var effect = hammers.Copy(hammersRoot);
        effect.SetLayerBelow(Owner.Layer);
        effect.Destroy(3);
        sounds.Play("hammers_collect");
    }

    protected override void SwitchStarsToCoins()
    {
        base.SwitchStarsToCoins();
        if (IsStarsPart)
            return;
        Animator?.SetTrigger("coins");
        cart.SetTrigger("come");
        CountCoins();
    }

    private static void DoFade(Action onComplete) => CustomFade.Cover(CustomFade.FadeType.WaveFade, onComplete);

    private void CountCoins()
    {
        sounds.Play("coins_money_spread_on");
        Tween.Value(0f, CoinsReward, 0.5f, sum => MoneyRewardLabel.Text = $"+{sum:0}", Ease.OutQuad).Delayed(0.1f).Unscaled().For(this).EndsWith(this);
    }

    /// <summary>The plumber of today takes his seat.</summary>
    private void Seat()
    {
        seat.DestroyAllChildren();
        hero = DataHub.Instance.Characters.GetCharacterTemplateByType(player.Skins.PlumberSkin)?.Copy(seat);
        if (hero?.Get<Animator>() is { } animator)
            animator.Controller = rider;
    }
}
