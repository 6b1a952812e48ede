using Modules.General;

namespace Kvor.Services;

/// <summary>The game's part of the remote tests: <c>KitServices.AbTestService.GetAbTestData().isMudTurnedOn</c>.</summary>
public static class AbTestServiceExtension
{
    private static AbTestData? withoutTests;

    static AbTestServiceExtension() => Runtime.AlsoReset(static () => withoutTests = null);

    /// <summary>Where nobody runs tests, what holds without one.</summary>
    /// <exception cref="InvalidOperationException">The service is still starting.</exception>
    public static AbTestData GetAbTestData(this IAbTestService? service) =>
        service?.GetTestData<AbTestData>() ?? (withoutTests ??= AbTestData.FromSettings());

    public static IAbTestRewardSettingsData GetRewardedVideoSettingsData(this IAbTestService service) =>
        service.GetTestData<IAbTestRewardSettingsData>();
}
