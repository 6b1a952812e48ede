using Modules.General;

namespace Modules.CrossPromo;

/// <summary>How this game shows others, as long as no remote test says otherwise.</summary>
public sealed class PromotionLook : ScriptableSingleton<PromotionLook>
{
    /// <summary>Beside a film that is narrower than the window.</summary>
    [Authored] private Color background = Color.Black;

    [Authored] private Dictionary<Placement, InGamePlacementData> windows = new() { [Placement.MainMenu] = new InGamePlacementData() };

    public void PutOn(CrossPromoAbTestData data) => (data.xPromoInterstitialBackgroundColor, data.crossPromoInGameSettings) = (background, windows);
}
