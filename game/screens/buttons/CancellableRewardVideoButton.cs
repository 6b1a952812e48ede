using Modules.General;

namespace Kvor.Gui;

/// <summary>Tells how it went, and can be told to wait no longer.</summary>
public sealed class CancellableRewardVideoButton : BaseRewardVideoButton
{
    public event Action<CancellableRewardVideoButton, AdActionResultType>? OnRewardedVideoButtonShow;

    public string Placement { get; private set; } = "";

    public override void Initialize(string buttonPlacement)
    {
        Placement = buttonPlacement;
        base.Initialize(buttonPlacement);
    }

    public void StopRewardRequest() => StopTimer();

    /// <summary>Off: it looks the same and does nothing.</summary>
    public void SetEnabled(bool isOn)
    {
        if (RewardButton is { } button)
            button.IsEnabled = isOn;
    }

    protected override void OnRewardedVideoShow(AdActionResultType type)
    {
        base.OnRewardedVideoShow(type);
        OnRewardedVideoButtonShow.Raise(this, type);
    }
}
