using Kvor.Services;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>Every way out of the menu is washed over by a wave, but for the settings, which open above it.</summary>
public sealed class CustomMainMenuSettings : IMainMenuSettings
{
    public CustomMainMenuSettings(ISequencer sequencer, ICurrencyService currency)
    {
        (GetCurrencyAmount, KeysCount) = (currency.GetMoney, currency.GetKeys);
        OnPlayClicked = Wash(Transition.ToGameplay);
        OnRouletteClicked = Wash(Transition.ToRoulette);
        OnBuilderClicked = Wash(Transition.ToBuilder);
        OnShopClicked = Wash(Transition.ToShop);
        OnSettingsClicked = () => sequencer.ExecuteTransition(Transition.ToSettings);

        Action Wash(string transition) => () => CustomFade.Cover(CustomFade.FadeType.WaveFade, () => sequencer.ExecuteTransition(transition));
    }

    public Action OnPlayClicked { get; }
    public Func<int> GetCurrencyAmount { get; }
    public Func<int> KeysCount { get; }
    public Func<bool> IsBonusLevel { get; } = static () => false;
    /// <summary>A free spin waits.</summary>
    public Func<bool> IsRouletteAvailable { get; } = static () => RouletteService.IsFreeSpinAvailable || RouletteService.IsRouletteAvailable(CustomRouletteSettings.UpdateInterval);
    /// <summary>The menu shows the levels of the day in its own way.</summary>
    public ProgressMap.IProgressMapDelegate? ProgressMapDelegate => null;
    public Action OnRouletteClicked { get; }
    public Action OnBuilderClicked { get; }
    public Action OnSettingsClicked { get; }
    public Action OnShopClicked { get; }
}
