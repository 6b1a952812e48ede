using Modules.General;

namespace Modules.Advertising;

/// <summary>How large a pretend banner is, on the device that it stands for, and where it hangs.</summary>
public sealed class CustomBannerSettings : AdModuleSettings
{
    public BannerSizeType sizeType = BannerSizeType.BannerType_320x50;
    public BannerPosition position = BannerPosition.Bottom;
    public Vector2 customBannerSize;
    public bool useNotchArea = true;
    public float notchAreaSize = 63;
    public bool useHomeButtonArea = true;
    public float homeButtonAreaSize = 44;
    public DeviceDPI currentDeviceDPI = DeviceDPI.IphoneX;

    [DeviceDpi(DeviceDPI.Custom)]
    public int customDeviceDPI;

    public CustomBannerSettings() { }

    public CustomBannerSettings(
        BannerSizeType sizeType,
        BannerPosition position,
        Vector2 customBannerSize,
        bool useNotchArea,
        float notchAreaSize,
        bool useHomeButtonArea,
        float homeButtonAreaSize,
        DeviceDPI currentDeviceDPI,
        int customDeviceDPI
    )
    {
        (this.sizeType, this.position, this.customBannerSize) = (sizeType, position, customBannerSize);
        (this.useNotchArea, this.notchAreaSize, this.useHomeButtonArea, this.homeButtonAreaSize) = (useNotchArea, notchAreaSize, useHomeButtonArea, homeButtonAreaSize);
        (this.currentDeviceDPI, this.customDeviceDPI) = (currentDeviceDPI, customDeviceDPI);
    }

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

    public override AdModule ModuleType => AdModule.Banner;

    public BannerSizeType SizeType => sizeType;

    public BannerPosition Position => position;

    /// <summary>Counts where the size is a custom one.</summary>
    public Vector2 CustomBannerSize => customBannerSize;

    public float NotchAreaSize => useNotchArea ? notchAreaSize : 0;

    public float HomeButtonAreaSize => useHomeButtonArea ? homeButtonAreaSize : 0;

    public int CurrentDeviceDPI
    {
        get
        {
            int density = currentDeviceDPI is DeviceDPI.None or DeviceDPI.Custom ? customDeviceDPI : (int)currentDeviceDPI;
            return density == 0 ? (int)DeviceDPI.IphoneX : density;
        }
    }
}
