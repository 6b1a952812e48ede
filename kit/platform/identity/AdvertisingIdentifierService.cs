using Modules.Corvex;
using Modules.Corvex.Ioc;

namespace Modules.General;

/// <inheritdoc cref="IAdvertisingIdentifier"/>
[InitQueueService(-20000, typeof(IAdvertisingIdentifier))]
public sealed class AdvertisingIdentifierService : IAdvertisingIdentifier, IInitializableService
{
    public const string DefaultAdvertisingId = "00000000-0000-0000-0000-000000000000";
    private const string GetAmazonAdvertisingIdMethodName = "UtilitiesGetAmazonAdvertisingId";

    /// <summary>The system's own request: it takes the callback and says whether it will answer. Tests put another one here.</summary>
    internal Func<Action<string>, bool> Request { get; set; } = AskInstallation;

    private string advertisingIdentifier = "";

    public static void Initialize() { }

    public void GetAdvertisingIdentifier(Action<string>? callback, bool shouldResetCachedId)
    {
        if (shouldResetCachedId)
            advertisingIdentifier = "";
        if (advertisingIdentifier.Length > 0)
        {
            callback?.Invoke(advertisingIdentifier);
            return;
        }
        var answer = new Answer<string>(Complete, DefaultAdvertisingId);
        if (!Request(answer.Give))
            answer.Give(AskStore());

        void Complete(string id)
        {
            // An empty id counts as none: otherwise all who have none would be one player.
            advertisingIdentifier = id is { Length: > 0 } ? id : DefaultAdvertisingId;
            callback?.Invoke(advertisingIdentifier);
        }
    }

    public async Task<string> GetAdvertisingIdentifierAsync(int delay, bool shouldResetCachedId)
    {
        bool wasCalled = false;
        GetAdvertisingIdentifier(_ => wasCalled = true, shouldResetCachedId);
        while (!wasCalled)
            await Task.Delay(delay);
        return advertisingIdentifier;
    }

    /// <summary>Asks, but nobody waits for the answer.</summary>
    public void InitializeService(IServiceContainer container, Action? onComplete, Action<IInitializableService, InitializationStatus>? onError)
    {
        GetAdvertisingIdentifier(null, shouldResetCachedId: false);
        onComplete?.Invoke();
    }

    private static bool AskInstallation(Action<string> answer)
    {
        answer(Installation.AdvertisingId);
        return true;
    }

    private static string AskStore() =>
        PlatformInfo.AndroidTarget switch
        {
            AndroidTarget.Amazon => ZorlAndroidJavaSingletone<Utilities>.CallStatic<string>(GetAmazonAdvertisingIdMethodName),
            AndroidTarget.Huawei => Services.GetService<IHuaweiServices>()?.GetAdvertisingIdentifier(),
            _ => null,
        } ?? DefaultAdvertisingId;
}
