using Modules.General;
using Modules.Max;

namespace Tests.Kit.Ads;

/// <summary>The mediation's adapter on a pretended SDK.</summary>
public sealed class MediationTest : EngineTest
{
    private readonly DesktopMaxSdk sdk = new() { LoadSeconds = 0 };
    private readonly List<string> heard = [];

    public MediationTest() => ZorlMaxManager.Sdk = sdk;

    [Theory]
    [InlineData("key", "", "", "", InitializationStatus.Success, 0)]
    [InlineData("key", "b", "i", "r", InitializationStatus.Success, 3)]
    [InlineData("key", "", "", "r", InitializationStatus.Success, 1)]
    [InlineData("", "b", "i", "r", InitializationStatus.Warning, 3)]
    public void Kinds_without_an_ad_unit_do_not_exist_and_the_start_is_always_reported(
        string key,
        string banner,
        string interstitial,
        string rewarded,
        InitializationStatus status,
        int kinds
    )
    {
        Assert.Equal(kinds, Start(key, banner, interstitial, rewarded).SupportedAdsModules.Count);
        Assert.Equal([$"{status}"], heard);
        Assert.Equal(key.Length == 0 ? 1 : 0, TakeErrors().Count);
    }

    /// <summary>Twice as long after each failure, up to a minute. One success, and it begins anew.</summary>
    [Fact]
    public void Who_finds_nothing_asks_less_and_less_often()
    {
        var film = (MaxRewardedAdModuleImplementor)Start("key", "", "", "r").SupportedAdsModules[0];
        List<int> requests = [];
        int second = 0;
        film.OnAdRequested += (_, _, _) => requests.Add(second);
        sdk.FailuresToCome = 7;
        for (; !film.IsVideoAvailable; second++)
            Frame(1);
        // Each answer takes a frame, which is a second here.
        int[] pauses = [.. requests.Zip(requests.Skip(1), static (one, next) => next - one - 1)];
        Assert.Equal([4, 8, 16, 32, 64, 64], pauses);

        Time.Scale = 0;
        sdk.FailuresToCome = 1;
        film.LoadRewardedAd();
        Frames(10, 1);
        Assert.False(film.IsVideoAvailable);
        Time.Scale = 1;
        Frames(5, 1);
        Assert.True(film.IsVideoAvailable);
    }

    /// <summary>What the SDK tells, and what the game hears.</summary>
    [Theory]
    [InlineData("shown reward hidden", "Success Success!")]
    [InlineData("shown hidden", "Success Skip!")]
    [InlineData("shown hidden reward", "Success Skip! Success!")]
    [InlineData("broken", "Error")]
    public void Only_who_has_earned_it_is_paid(string told, string expected)
    {
        var film = Start("key", "", "", "r").SupportedAdsModules[0];
        heard.Clear();
        film.OnAdShow += (_, _, result, _, _, _) => heard.Add($"{result}");
        film.OnAdHide += (_, _, result, _, _) => heard.Add($"{result}!");
        var ad = new MaxAdInfo("r", "joke", "network", "place", 0.5);
        foreach (string word in told.Split(' '))
            (word switch { "shown" => sdk.RewardedAds.Displayed, "reward" => sdk.RewardedAds.RewardReceived, "hidden" => sdk.RewardedAds.Hidden, _ => Break })!("r", ad);
        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void What_the_player_decides_reaches_the_sdk_at_once()
    {
        Services.CreateServiceSingleton<IAdvertisingIdentifier, AdvertisingIdentifierService>(new AdvertisingIdentifierService());
        sdk.HasUserConsent = true;
        ZorlMaxManager.SetUserConsent(false);
        Start("key", "", "", "r");
        Assert.Equal((false, ""), (sdk.HasUserConsent, sdk.UserId));
        ZorlMaxManager.SetUserConsent(true);
        Assert.True(sdk.HasUserConsent);
        Start("key", "", "", "r");
        Assert.NotEmpty(sdk.UserId);
    }

    private void Break(string adUnit, MaxAdInfo ad) => sdk.RewardedAds.DisplayFailed!(adUnit, new MaxErrorInfo("broken", ""));

    private MaxAdvertisingServiceImplementor Start(string key, string banner, string interstitial, string rewarded)
    {
        ZorlMaxSettings.Instance.Use(key, banner, interstitial, rewarded);
        var service = new MaxAdvertisingServiceImplementor();
        service.OnServiceInitialized += (_, status) => heard.Add($"{status}");
        service.Initialize();
        return service;
    }
}
