using Modules.Corvex;
using Modules.General.Abstraction.GooglePlayGameServices;

namespace Modules.General.GooglePlayGameServices;

/// <summary>The way to the store's game services. Nothing of them runs until a game asks for it.</summary>
public sealed class GpgsManager
{
    private static GpgsManager? instance;

    private readonly ISocialGpgs socialGpgs;
    private readonly ILocalUserGpgs localUserGpgs;
    private readonly ISavedGamesGpgs savedGamesGpgs;

    static GpgsManager() => Runtime.AlsoReset(static () => instance = null);

    private GpgsManager()
    {
        if (PlatformInfo.AndroidTarget != AndroidTarget.GooglePlay)
        {
            (localUserGpgs, socialGpgs, savedGamesGpgs) = (new LocalUserGpgsDummy(), new SocialGpgsDummy(), new SavedGamesGpgsDummy());
            return;
        }
        localUserGpgs = new LocalUserGpgs();
        socialGpgs = new SocialGpgs(localUserGpgs, ZorlGPGSSettings.DoesInstanceExist ? ZorlGPGSSettings.Instance : null);
        savedGamesGpgs = new SavedGamesGpgs(socialGpgs);
    }

    public static GpgsManager Instance => instance ??= new GpgsManager();

    /// <summary>Ask it before anything else.</summary>
    public static bool IsGpgsAvailable =>
        PlatformInfo.AndroidTarget == AndroidTarget.GooglePlay && ZorlGPGSSettings.DoesInstanceExist && ZorlGPGSSettings.Instance.IsGpgsEnabled;

    public static ISocialGpgs SocialGpgs => Instance.socialGpgs;

    public static ILocalUserGpgs LocalUserGpgs => Instance.localUserGpgs;

    public static ISavedGamesGpgs SavedGamesGpgs => Instance.savedGamesGpgs;
}

/// <inheritdoc cref="IGpgsSettings"/>
public sealed class ZorlGPGSSettings : ScriptableSingleton<ZorlGPGSSettings>, IGpgsSettings
{
    [Authored] private bool isGpgsEnabled;
    [Authored] private string appId = "";
    [Authored] private string webClientId = "";

    public bool IsGpgsEnabled => isGpgsEnabled && PlatformInfo.AndroidTarget == AndroidTarget.GooglePlay;

    public string AppId => appId;

    public string WebClientId => webClientId;
}
