using UaMenu.V2;

namespace Kvor.Tuning;

public sealed class AdImpl : IAd
{
    public bool IsInterstitialEnabled { get; set; } = true;

    public void CreateWidgets(DevContent devContent, int tabIndex) =>
        devContent.AddWidget(
            new TumblerModel { id = "ad.interstitials", Label = "Интерстишиалы", Value = IsInterstitialEnabled, onChange = isOn => IsInterstitialEnabled = isOn },
            tabIndex
        );
}
