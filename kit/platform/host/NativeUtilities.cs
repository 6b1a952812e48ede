namespace Modules.General;

/// <summary>Facts about the package and the system.</summary>
internal sealed class NativeUtilities
{
    /// <summary>How a static picture is fitted into the window: filling it.</summary>
    private const int FillingSplash = 2;

    public string UtilitiesGetAmazonAdvertisingId() => Installation.AdvertisingId;

    public int UtilitiesGetMetaDataInt(string key) => key == SplashHelperAndroid.SplashModeKey ? FillingSplash : 0;
}

internal sealed class NativeSystemVersion
{
    public string RELEASE => Environment.OSVersion.Version.ToString();
}
