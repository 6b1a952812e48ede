using Kvor.Services;
using Modules.General;
using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>The game's result: whoever played rides in on a cart full of coins. Every way out of it is washed over by a wave.</summary>
public sealed class CustomUIScreenResultUnlock : UiScreenResultUnlock
{
    private const float StarFall = 0.22f;
    private const string Coins = "pay";

    private static readonly string[] notes = ["star_mini_01", "star_mini_02", "star_mini_03"];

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

    /// <summary>A star on its way to the plan.</summary>
    [Authored] private CanvasRect flyingStar;

    private Character? hero;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        // The state's events stay outside: the record closes the state itself, and twice would skip what comes after the result.
        base.Initialize(settings, null);
        MoneyRewardLabel.Text = "+0";
        MoneyWidget.Owner.IsActive = false;
        Seat();
    }

    protected override void OnShow()
    {
        base.OnShow();
        At(0.7f, () => sounds.Play("coins_money_spread_on"));
        Tween.Value(0f, Settings.CoinsReward, 0.5f, sum => MoneyRewardLabel.Text = $"+{sum:0}", Ease.OutQuad).Delayed(0.8f).Unscaled().For(this).EndsWith(this);
    }

    protected override void PlayStarsEffect(int index)
    {
        base.PlayStarsEffect(index);
        At(StarFall, () =>
        {
            sounds.Play(notes[index % notes.Length]);
            vibration.PlayVibration(HapticType.LightImpact);
            Stars[index].GetBelow<ParticleEffect>()?.Play();
        });
    }

    /// <summary>He jumps for joy.</summary>
    protected override void StarsHaveLanded()
    {
        if (ShownStars > 0)
            Animator?.SetTrigger("bang");
        hero?.Get<Animator>()?.SetTrigger("jump");
        base.StarsHaveLanded();
    }

    protected override void ShowPayment()
    {
        vibration.PlayVibration(HapticType.LightImpact);
        Animator?.SetTrigger(Coins);
        cart.SetTrigger(Coins);
        MoneyWidget.Owner.IsActive = true;
        sounds.Play("money_flying");
    }

    /// <summary>In this game the town asks for its stars itself, on the next screen.</summary>
    protected override void SwitchCoinsToStars() => Wash(Hide);

    // ---- what the stars build, where the settings begin with it

    protected override void StarsProgress()
    {
        Animator?.SetTrigger("stars");
        cart.SetTrigger("leave");
        base.StarsProgress();
    }

    protected override void FlyStar(Transform from, float seconds)
    {
        if (from.Get<Animator>() is { } place)
            place.SetTrigger("leave");
        var star = flyingStar.Copy(flyingStar.Parent);
        star.Owner.IsActive = true;
        star.Position = from.Position;
        var goal = plan.Transform.Position;
        star.MoveXTo(goal.X, seconds, Ease.InQuad).With(star.MoveYTo(goal.Y, seconds, Ease.InOutSine)).Unscaled().EndsWith(this).OnKill(star.Owner.Destroy).OnComplete(star.Owner.Destroy);
    }

    protected override void ShowStar()
    {
        plan.SetTrigger("star");
        sounds.Play(notes[^1]);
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

    protected override void BuilderButton_OnClick() => Wash(base.BuilderButton_OnClick);

    protected override void SwitchStarsToCoins()
    {
        Animator?.SetTrigger("coins");
        cart.SetTrigger("come");
        base.SwitchStarsToCoins();
    }

    private static void Wash(Action change) => CustomFade.Cover(CustomFade.FadeType.WaveFade, change);

    /// <summary>The plumber of today takes his seat.</summary>
    private void Seat()
    {
        seat.DestroyAllChildren();
        hero = DataHub.Instance.Characters.GetCharacterTemplateByType(player.Skins.PlumberSkin)?.Copy(seat);
        if (hero?.Get<Animator>() is { } animator)
            animator.Controller = rider;
    }
}
