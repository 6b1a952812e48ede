using static Modules.Advertising.CustomBannerSettings;

namespace Modules.Advertising;

/// <summary>The place of the pretend banners: as large as on the device that the settings name, and clear of its edges.</summary>
public sealed class BannerView : Component
{
    private const string TextFormat = "BANNER: {0}";
    private const int DensityOfOne = 160;
    private const float LeaveSeconds = 0.2f;

    private static readonly int leave = Animator.Parameter("Leave");

    [Authored] private CanvasRect viewRect;

    /// <summary>For those who look for it: players see a joke instead.</summary>
    [Authored] private Label viewText;

    /// <summary>One of its children is shown.</summary>
    [Authored] private Transform jokes;

    public bool IsShown { get; private set; }

    /// <param name="anchor">The point of the screen from which it hangs, 0 to 1.</param>
    /// <param name="positionShift">From there to its middle.</param>
    public readonly record struct BannerViewSettings(Vector2 size, Vector2 anchor, Vector2 positionShift);

    public void Show(CustomBannerSettings bannerSettings, string placementName)
    {
        var (size, anchor, shift) = GetBannerSettings(bannerSettings);
        (viewRect.AnchorMin, viewRect.AnchorMax) = (anchor, anchor);
        (viewRect.Size, viewRect.AnchoredPosition) = (size, shift);
        viewText.Text = string.Format(System.Globalization.CultureInfo.InvariantCulture, TextFormat, placementName);
        viewText.Owner.IsActive = Application.HasDeveloperTools;
        AdvertisingEditorCanvas.ShowOne(jokes, Chance.Between(0, jokes.ChildCount));
        Owner.IsActive = IsShown = true;
        // It may still be on its way out.
        jokes.GetBelow<Animator>()?.Rebind();
    }

    public void Hide()
    {
        IsShown = false;
        jokes.GetBelow<Animator>()?.SetTrigger(leave);
        Tween.After(LeaveSeconds, () => Owner.IsActive = IsShown).Unscaled().EndsWith(this);
    }

    public static BannerViewSettings GetBannerSettings(CustomBannerSettings settings)
    {
        var size =
            GetBannerSizeMultiplier(settings.CurrentDeviceDPI)
            * settings.SizeType switch
            {
                BannerSizeType.BannerType_320x50 => new Vector2(320, 50),
                BannerSizeType.BannerType_300x250 => new Vector2(300, 250),
                BannerSizeType.BannerType_728x90 => new Vector2(728, 90),
                BannerSizeType.BannerType_160x600 => new Vector2(160, 600),
                BannerSizeType.BannerType_Custom => settings.CustomBannerSize,
                _ => Vector2.Zero,
            };
        if (!Enum.IsDefined(settings.Position))
            return new BannerViewSettings(size, Vector2.Zero, Vector2.Zero);
        var anchor = new Vector2(
            settings.Position is BannerPosition.TopLeft or BannerPosition.BottomLeft ? 0
                : settings.Position is BannerPosition.TopRight or BannerPosition.BottomRight ? 1
                : 0.5f,
            IsOnTop(settings) ? 1 : 0
        );
        var shift = new Vector2((0.5f - anchor.X) * size.X, IsOnTop(settings) ? -size.Y / 2 : settings.HomeButtonAreaSize + size.Y / 2);
        return new BannerViewSettings(size, anchor, shift + GetNotchAreaSizeShift(settings));
    }

    /// <summary>A desktop's window stands upright, so a notch is on top.</summary>
    public static Vector2 GetNotchAreaSizeShift(CustomBannerSettings settings) => IsOnTop(settings) ? new Vector2(0, -settings.NotchAreaSize) : Vector2.Zero;

    public static int GetBannerSizeMultiplier(int density) => (int)MathF.Round(density / (float)DensityOfOne);

    private static bool IsOnTop(CustomBannerSettings settings) => settings.Position is BannerPosition.Top or BannerPosition.TopLeft or BannerPosition.TopRight;
}
