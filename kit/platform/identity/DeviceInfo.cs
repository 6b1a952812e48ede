using Modules.Corvex.Java;

namespace Modules.General;

/// <summary>Ids and facts of the device.</summary>
public static class DeviceInfo
{
    private const string DeviceIdKey = "deviceIdKey";

    private static string deviceId = "";

    static DeviceInfo() => Runtime.AlsoReset(static () => deviceId = "");

    public static string UUID => Installation.Id;

    public static string OperationSystemVersion
    {
        get
        {
            NativeHost.Start();
            return new JavaClass("android.os.Build$VERSION").GetStatic<string>("RELEASE") ?? "";
        }
    }

    /// <summary>The id under which statistics and the privacy server know this player. It is made once, from the advertising id, and kept.</summary>
    public static void RequestDeviceId(Action<string>? callback)
    {
        if (deviceId.Length == 0)
            deviceId = StorageUtility.Instance.Load(DeviceIdKey);
        if (deviceId.Length > 0)
        {
            callback?.Invoke(deviceId);
            return;
        }
        Services
            .GetRequiredService<IAdvertisingIdentifier>()
            .GetAdvertisingIdentifier(
                id =>
                {
                    deviceId = HashUtilities.Sha1Hash(id, DeviceSettings.Instance.IdSalt);
                    StorageUtility.Instance.Save(DeviceIdKey, deviceId);
                    callback?.Invoke(deviceId);
                },
                shouldResetCachedId: false
            );
    }

    /// <param name="delay">Milliseconds between two looks at whether the answer has come.</param>
    public static async Task<string> RequestDeviceIdAsync(int delay)
    {
        if (deviceId.Length > 0)
            return deviceId;
        bool wasReceived = false;
        RequestDeviceId(_ => wasReceived = true);
        while (!wasReceived)
            await Task.Delay(delay);
        return deviceId;
    }
}
