namespace Modules.Advertising;

/// <summary>How large a pretend banner is, on the device that it stands for, and where it hangs.</summary>
public sealed class CustomBannerSettings : AdModuleSettings
{
    private const int UsualDensity = (int)DeviceDPI.IphoneX;
    private const int DensityOfOne = 160;

    public BannerSizeType sizeType = BannerSizeType.BannerType_320x50;
    public BannerPosition position = BannerPosition.Bottom;
    public Vector2 customBannerSize;
    public bool useNotchArea = true;
    public float notchAreaSize = 63;
    public bool useHomeButtonArea = true;
    public float homeButtonAreaSize = 44;
    public DeviceDPI currentDeviceDPI = DeviceDPI.IphoneX;
    public int customDeviceDPI;

    public enum BannerSizeType
    {
        BannerType_320x50 = 0,
        BannerType_300x250 = 1,
        BannerType_728x90 = 2,
        BannerType_160x600 = 3,
        BannerType_Custom = 4,
    }

    public enum BannerPosition
    {
        Top = 0,
        Bottom = 1,
        TopLeft = 2,
        TopRight = 3,
        BottomLeft = 4,
        BottomRight = 5,
    }

    /// <summary>Dots per inch.</summary>
    public enum DeviceDPI
    {
        None = 0,
        IphoneXr = 324,
        Iphone5 = 326,
        Iphone7Plus = 401,
        XiaomiRN5 = 403,
        IphoneXsMax = 456,
        IphoneX = 463,
        Custom = 465,
        SamsungS8 = 568,
    }

    public Vector2 Size =>
        Multiplier
        * sizeType switch
        {
            BannerSizeType.BannerType_320x50 => new Vector2(320, 50),
            BannerSizeType.BannerType_300x250 => new Vector2(300, 250),
            BannerSizeType.BannerType_728x90 => new Vector2(728, 90),
            BannerSizeType.BannerType_160x600 => new Vector2(160, 600),
            BannerSizeType.BannerType_Custom => customBannerSize,
            _ => Vector2.Zero,
        };

    /// <summary>The point of the screen from which it hangs, 0 to 1.</summary>
    public Vector2 Anchor =>
        new(
            position is BannerPosition.TopLeft or BannerPosition.BottomLeft ? 0
                : position is BannerPosition.TopRight or BannerPosition.BottomRight ? 1
                : 0.5f,
            IsOnTop ? 1 : 0
        );

    /// <summary>From there to its middle. A desktop's window is upright, so a notch is on top.</summary>
    public Vector2 Shift =>
        new(
            (0.5f - Anchor.X) * Size.X,
            IsOnTop ? -Size.Y / 2 - (useNotchArea ? notchAreaSize : 0) : (useHomeButtonArea ? homeButtonAreaSize : 0) + Size.Y / 2
        );

    private bool IsOnTop => position is BannerPosition.Top or BannerPosition.TopLeft or BannerPosition.TopRight;

    private float Multiplier
    {
        get
        {
            int density = currentDeviceDPI is DeviceDPI.None or DeviceDPI.Custom ? customDeviceDPI : (int)currentDeviceDPI;
            return MathF.Round((density == 0 ? UsualDensity : density) / (float)DensityOfOne);
        }
    }
}
