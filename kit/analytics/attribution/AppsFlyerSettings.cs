using Modules.General;

namespace Modules.AppsFlyer;

/// <summary>What the attribution library starts with.</summary>
/// <param name="isDebugEnabled">Nothing means: as the build is.</param>
public sealed class AppsFlyerSettings(string applicationIdentifier, string developerKey, bool? isDebugEnabled = null)
{
    public string ApplicationIdentifier { get; } = applicationIdentifier;

    public string DeveloperKey { get; } = developerKey;

    public bool IsDebugEnabled { get; } = isDebugEnabled ?? CustomDebug.Enable;
}
