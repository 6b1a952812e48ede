using Kvor.Services;
using Modules.UiKit;
using Quellan.Data;

namespace Quellan.Game;

/// <summary>The end of a level: its stars, what it pays, and the way on.</summary>
public sealed class LevelResult : Component
{
    [Service] private ISoundsService sounds;
    [Service] private IPlayerDataService player;

    [Authored]
    private StarRow stars;

    [Authored]
    private Label coins;

    [Authored]
    private CanvasRect ribbon;

    [Authored]
    private CanvasRect sum;

    [Authored]
    private Button nextButton;

    /// <summary>What the player has.</summary>
    [Authored]
    private FlyCounter purse;

    [Authored]
    private CoinFlight flight;

    [Authored]
    private ParticleEffect confetti;

    /// <summary>The player's plumber rejoices here.</summary>
    [Authored]
    private Transform stage;

    private readonly CharacterStateExecutor director = new();
    private Character? hero;

    private ResultUnlockSettings? settings;

    public void Show(ResultUnlockSettings result)
    {
        settings = result;
        Owner.IsActive = true;
        sounds.Play("bonus_win_result_popup");
        ribbon.PopUp(0.2f);
        BringHero();
        stars.Land(result.StarsReward, 0.45f);
        purse.SetBaseValue(result.GetCurrency?.Invoke() ?? 0);
        Tween.After(1.1f, () => confetti.Play()).EndsWith(this);
        sum.PopUp(1.3f);
        coins.Text = "+0";
        Tween.Value(0, (float)result.CoinsReward, 0.5f, Count, Ease.OutQuad).Delayed(1.5f).Unscaled().EndsWith(this);
        nextButton.PopUp(1.6f);
    }

    protected override void Created()
    {
        Owner.IsActive = false;
        nextButton.Clicked += Leave;
    }

    private void BringHero()
    {
        hero?.Owner.Destroy();
        hero = DataHub.Instance.Characters.GetCharacterTemplateByType(player.Skins.PlumberSkin)?.Copy(stage);
        if (hero is not { StatesAnimData: { } states })
            return;
        hero.Owner.SetLayerBelow(GetAbove<Canvas>()!.Owner.Layer);
        director.Execute(states.GetDataByState(CharactersState.SuccessfulFinish), hero, 0, null, CharactersState.None);
    }

    private void Count(float value) => coins.Text = $"+{value:0}";

    private void Leave()
    {
        // A second click while the curtain falls pays nothing.
        if (settings is not { } result)
            return;
        settings = null;
        sounds.Play("ui_button_click");
        result.OnGetCoins?.Invoke(result.CoinsReward);
        flight.Fly(result.CoinsReward, () => result.OnHide?.Invoke());
    }
}
