using Modules.AbTest;
using Modules.AppsFlyer;
using Modules.Corvex.Java;
using Modules.General;
using Newtonsoft.Json.Linq;

namespace Scenes;

/// <summary>Outside world: servers and libraries that the kit talks with.</summary>
public sealed class OutsideScenes : SceneBook
{
    /// <summary>A server's test changes three of the game's settings; the others keep their own values.</summary>
    public IEnumerable<SceneStep> RemoteTests()
    {
        var sheet = Sheet.New();
        Sheet.Picture(sheet, new Plate(Color.Parse("#FFF1DC"), 90, 18, 10, gloss: false), Vector2.Zero, new Vector2(980, 900));
        var words = Sheet.Text(sheet, "", Vector2.Zero, 38);
        (words.SharedMaterial, words.Color, words.LineStep) = (Assets.Load<Material>("Interface/Text/Plain"), Color.Parse("#7C5CE6"), 1.6f);
        Tell(new GameTestData());
        yield return Watch("as the game says", 1);
        DemoController? demo = null;
        yield return Do("ask for the tests", () => demo = Assets.Load<DemoController>("Scenes/RemoteTests")!.Copy());
        yield return Until("they are there", () => demo!.Service.IsReady, 5);
        yield return Do("read the record again", () => Tell(demo!.Data));
        yield return Check("the player is in a group", () => demo!.Service.CurrentGroupName == "patient");
        yield return Check(
            "its value holds, and what is meant for everybody",
            () => demo!.Data is { DelayBetweenInterstitials: 120, MinLevelForInterstitialShowing: 7, MatchesBetweenInterstitials: 3 }
        );
        yield return Watch("as the tests say", 1);

        void Tell(GameTestData data) =>
            words.Text = $"{JObject.FromObject(data)}".Trim('{', '}', '\n').Replace("\"", "", StringComparison.Ordinal);
    }

    /// <summary>Buttons for the library that learns which advert a player came from, and a list of what it was told.</summary>
    public IEnumerable<SceneStep> Attribution()
    {
        Sheet.Eye();
        Services.CreateServiceSingleton<IAdvertisingIdentifier, AdvertisingIdentifierService>(new AdvertisingIdentifierService());
        Assets.Load<SceneObject>("Scenes/Attribution")!.Copy();
        var list = World.Find("List")!.Get<Label>()!;
        NativeHost.Start();
        NativeHost.Current!.Register("com.zorllibset.ZorlAppsFlyerManager.ZorlAppsFlyerManager", new Library(NativeHost.Current, line => list.Text += line + "\n"));
        var status = ZorlAppsFlyerManager.InitializationStatus.None;
        ZorlAppsFlyerManager.OnAppsFlyerInit += now => status = now;
        foreach (string button in (string[])["Consent", "Start", "Event", "Purchase"])
        {
            yield return Do(button, () => Hand.Click(World.Find(button)!.Get<Button>()!));
            yield return Watch("it listens", 0.6f);
        }
        yield return Check("it has started", () => status == ZorlAppsFlyerManager.InitializationStatus.Success);
    }

    /// <summary>Shows what the library hears.</summary>
    private sealed class Library(NativeHost host, Action<string> tell)
    {
        public void ZorlAppsFlyerSetUserConsent(bool isConsentAvailable) => tell($"He {(isConsentAvailable ? "agrees" : "refuses")}.");

        public void ZorlAppsFlyerInit(string developerKey, string deviceId, bool isDebug, JavaProxy trackingStarted, JavaProxy conversionData)
        {
            tell("It starts.");
            host.Report(trackingStarted, (int)ZorlAppsFlyerManager.InitializationStatus.Success, "");
        }

        public void ZorlAppsFlyerLogRichEvent(string eventName, int count, string[]? keys, string[]? values) =>
            tell($"{eventName}: {string.Join(", ", (keys ?? []).Zip(values ?? [], static (key, value) => $"{key} {value}"))}");
    }
}
