using Http;
using Modules.AppsFlyer;
using Modules.Firebase;
using Modules.General;
using Modules.Max;
using Modules.Privacy;
using Server;

namespace Tests.Kit;

/// <summary>The player's answer, and what a privacy server makes of it.</summary>
public sealed class PrivacyManagerTest : EngineTest
{
    private readonly LocalServer server = new();
    private ZorlPrivacyManager manager = null!;

    public PrivacyManagerTest()
    {
        Network.Pretended = true;
        ServerSettings.Instance.UseOne(server.Address);
        Services.CreateServiceSingleton<IAdvertisingIdentifier, AdvertisingIdentifierService>(new AdvertisingIdentifierService());
    }

    [Fact]
    public void The_server_learns_the_answer_once_and_may_change_it()
    {
        CustomPrefs.SetBool("was_privacy_popups_shown", true);
        CustomPrefs.SetBool("is_user_consent_available", false);
        int tries = 0;
        // It is told again until it has heard.
        server.Instead = (context, answer) =>
        {
            if (++tries > 1)
                return answer();
            context.Response.StatusCode = 503;
            return Task.CompletedTask;
        };
        Assert.True(Start());
        FramesUntil(() => manager.WasIdfaSavedOnServer);
        Assert.Equal(["POST /api/user", "POST /api/user"], server.Requests);
        Assert.Equal(("player 1", false), (manager.UserId, server.Players["player 1"].Targeting));
        Assert.Equal(CustomPrefs.GetString("advertising_id"), server.Players["player 1"].AdvertisingId);

        server.SetTargeting("player 1", true);
        Assert.True(Start());
        FramesUntil(() => manager.IsUserConsentAvailable && ZorlMaxManager.HasUserConsent);
        Assert.Single(server.Players);

        // A new advertising id is told, the old one is not.
        CustomPrefs.SetString("advertising_id", "new");
        Assert.True(Start());
        FramesUntil(() => server.Players["player 1"].AdvertisingId == "new" && manager.SavedIdfa == "new");
    }

    /// <summary>Only a plain word deletes the player's things; no other answer does.</summary>
    [Theory]
    [InlineData(null, true)]
    [InlineData("{}", false)]
    [InlineData("[]", false)]
    [InlineData("<html>", false)]
    [InlineData("{\"userStatus\":5}", true)]
    public void Deleted_is_who_the_server_says_is_deleted(string? answer, bool isDeleted)
    {
        CustomPrefs.SetBool("was_privacy_popups_shown", true);
        CustomPrefs.SetInt("coins", 7);
        // There are copies, and one that could not be read.
        Preferences.Save();
        Preferences.Save();
        File.Copy(Path.Combine(Folder, "preferences.json"), Path.Combine(Folder, "preferences.json.damaged-20300101"));
        Start();
        FramesUntil(() => manager.WasIdfaSavedOnServer);
        server.Delete("player 1");
        if (answer is not null)
            server.Instead = (context, _) => Microsoft.AspNetCore.Http.HttpResponseWritingExtensions.WriteAsync(context.Response, answer);
        Assert.Equal(!isDeleted, Start(frameSeconds: 0.0005));
        Assert.Equal(isDeleted ? 0 : 7, CustomPrefs.GetInt("coins"));
        Preferences.Save();
        Assert.Equal(!isDeleted, Directory.GetFiles(Folder).Any(static file => File.ReadAllText(file).Contains("coins")));
        Assert.True(manager.IsUserConsentAvailable, "Nobody has changed what the player said.");
    }

    /// <summary>A slow server does not hold the start, but its word is not forgotten either.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_late_word_deletes_when_the_player_comes_back(bool isSameRun)
    {
        CustomPrefs.SetBool("was_privacy_popups_shown", true);
        CustomPrefs.SetInt("coins", 7);
        Start();
        FramesUntil(() => manager.WasIdfaSavedOnServer);
        server.Delete("player 1");
        var late = new TaskCompletionSource();
        server.Instead = async (_, answer) =>
        {
            await late.Task;
            await answer();
        };
        Assert.True(Start());
        late.SetResult();
        FramesUntil(() => manager.WasPersonalDataDeleted);
        Assert.Equal(7, CustomPrefs.GetInt("coins"));

        if (isSameRun)
        {
            Application.ReportBackground(true);
            Application.ReportBackground(false);
        }
        else
            Assert.False(Start());
        FramesUntil(static () => CustomPrefs.GetInt("coins") == 0);
        Assert.True(manager.WasPersonalDataDeleted);
    }

    [Theory]
    [InlineData("https://privacy.example", true)]
    [InlineData("http://127.0.0.1:8080", true)]
    [InlineData("http://privacy.example", false)]
    public void The_key_does_not_travel_in_clear(string address, bool isSent)
    {
        ServerSettings.Instance.UseOne(address);
        Assert.Equal(isSent, PrivacyServer.MakeClient(isJson: true).GetHeader("Authorization") is not null);
    }

    [Fact]
    public void Everybody_whom_the_settings_name_hears_the_answer_and_wrong_names_are_told()
    {
        ConsentReceivers.Tell(true);
        Assert.True(ZorlMaxManager.HasUserConsent);
        string[] names = [typeof(ZorlAppsFlyerManager).FullName!, typeof(FirebaseManager).FullName!, typeof(ZorlMaxManager).FullName!];
        Assert.Equal(names, ZorlPrivacySettings.Instance.ConsentApiClassesNamesIncludingAssemblies);

        var known = (List<string>)ZorlPrivacySettings.Instance.ConsentApiClassesNamesIncludingAssemblies;
        known.Insert(0, "Modules.Max.Nobody");
        ConsentReceivers.Tell(false);
        Assert.False(ZorlMaxManager.HasUserConsent);
        Assert.Contains("'Modules.Max.Nobody'", TakeErrors().Single());
    }

    protected override void CleanUp() => server.Dispose();

    /// <returns>Whether the game may go on.</returns>
    private bool Start(double frameSeconds = 1 / 60.0)
    {
        if (manager.Exists())
            manager.Owner.DestroyNow();
        bool isOver = false;
        manager = new SceneObject("privacy").Add<ZorlPrivacyManager>();
        manager.Initialize(_ => isOver = true);
        FramesUntil(() => isOver || manager.WasPersonalDataDeleted, frameSeconds);
        return isOver;
    }
}
