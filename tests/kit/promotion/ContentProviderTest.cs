using Modules.CrossPromo;
using Modules.General;
using Newtonsoft.Json.Linq;

namespace Tests.Kit.Promotion;

/// <summary>Films and pictures on the disk, and a real server behind them.</summary>
public sealed class ContentProviderTest : EngineTest
{
    private readonly PromotionServer server = new();
    private readonly ApiClient client;

    public ContentProviderTest()
    {
        Network.Pretended = true;
        Services.CreateServiceSingleton<IAdvertisingIdentifier, AdvertisingIdentifierService>();
        server.Files["/promotions/v2/grouped"] = ("{}", "\"1\"");
        server.Files["/film"] = ("first", "\"a\"");
        client = new ApiClient(server.Address, "game", "key");
        Finish(async () =>
        {
            client.Connect();
            while (!client.IsReady)
                await Task.Yield();
        });
        server.Requests.Clear();
    }

    private string Root => Path.Combine(Folder, "xpromo-cache");

    private string Index => Path.Combine(Root, "context.json");

    private IEnumerable<int> Codes => server.Requests.Select(static one => one.Code);

    [Fact]
    public void A_file_is_fetched_once_and_then_only_when_there_is_a_newer_one()
    {
        var cache = new ContentProvider(Root, client);
        var both = new IContentFileDescriptor?[2];
        Finish(async () => both = await Task.WhenAll(Request(cache), Request(cache)));
        Assert.Equal(("first", both[0]), (File.ReadAllText(both[0]!.Path), both[1]));
        Assert.Equal([200], Codes);

        cache = new ContentProvider(Root, client);
        Assert.Equal(both[0]!.Path, Get(cache)!.Path);
        Assert.Equal([200], Codes);

        Age(days: 3);
        cache = new ContentProvider(Root, client);
        Assert.Equal(both[0]!.Path, Get(cache)!.Path);
        Get(cache);
        Assert.Equal([200, 304], Codes);

        Age(days: 3);
        server.Files["/film"] = ("second", "W/\"b\"");
        cache = new ContentProvider(Root, client);
        Assert.Equal("second", File.ReadAllText(Get(cache)!.Path));
        Assert.False(File.Exists(both[0]!.Path));

        Age(days: 3);
        Get(new ContentProvider(Root, client));
        Assert.Equal([200, 304, 200, 304], Codes);
    }

    [Fact]
    public void An_old_film_is_better_than_none_and_stays_as_long_as_it_is_shown()
    {
        var cache = new ContentProvider(Root, client);
        Get(cache);
        Age(days: 3);
        cache = new ContentProvider(Root, client);
        server.Files.Clear();
        var old = Get(cache)!;
        Assert.Equal("first", File.ReadAllText(old.Path));

        server.Files["/film"] = ("second", "W/\"b\"");
        old.RetainReference();
        Assert.Equal("second", File.ReadAllText(Get(cache)!.Path));
        Assert.True(File.Exists(old.Path));
        string path = old.Path;
        _ = new ContentProvider(Root, client);
        Assert.False(File.Exists(path));
    }

    [Fact]
    public void What_nobody_wants_any_more_goes_and_nothing_beside_the_cache()
    {
        string precious = Path.Combine(Folder, "progress");
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Folder).FullName, "progress"), "mine");
        string path = Get(new ContentProvider(Root, client))!.Path;
        Change(index =>
        {
            index["JunkFiles"] = new JArray(precious);
            index["CachedItems"]!["else"] = JObject.FromObject(
                new { FileDescriptor = new { Path = precious }, ExpirationDate = DateTime.UnixEpoch, LastUseTime = DateTime.UnixEpoch }
            );
        });
        _ = new ContentProvider(Root, client);
        Assert.True(File.Exists(path));
        Age(days: 6);
        _ = new ContentProvider(Root, client);
        Assert.False(File.Exists(path));
        Assert.True(File.Exists(precious));
    }

    [Fact]
    public void Files_that_somebody_else_has_cleaned_away_are_fetched_anew()
    {
        var cache = new ContentProvider(Root, client);
        var shown = Get(cache)!;
        Directory.Delete(cache.DataPath, recursive: true);
        shown.ReleaseReference();
        Assert.Equal("first", File.ReadAllText(Get(new ContentProvider(Root, client))!.Path));
    }

    [Theory]
    [InlineData("{ \"CachedItems\": { \"/fi")]
    [InlineData("null")]
    [InlineData("{ \"CachedItems\": null }")]
    public void A_damaged_list_is_a_new_beginning(string text)
    {
        string path = Get(new ContentProvider(Root, client))!.Path;
        File.WriteAllText(Index, text);
        var cache = new ContentProvider(Root, client);
        Assert.False(File.Exists(path));
        Assert.Equal("first", File.ReadAllText(Get(cache)!.Path));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void A_full_disk_costs_the_stored_films_and_then_the_promotions(int refusals, bool isReady)
    {
        string path = Get(new ContentProvider(Root, client))!.Path;
        var cache = new ContentProvider(Root, client, folder => refusals-- > 0 ? throw new IOException("full", unchecked((int)0x80070070)) : Directory.CreateDirectory(folder));
        Assert.Equal((isReady, false), (cache.IsReady, File.Exists(path)));
        Assert.Contains("Not enough disk space!", TakeErrors());
    }

    protected override void CleanUp() => server.Dispose();

    private Task<IContentFileDescriptor?> Request(ContentProvider cache) => cache.RequestFileAsync(server.Address + "/film", "mp4", "Interstitial", CancellationToken.None);

    private IContentFileDescriptor? Get(ContentProvider cache)
    {
        IContentFileDescriptor? file = null;
        Finish(async () => file = await Request(cache));
        return file;
    }

    /// <summary>The last run was so long ago.</summary>
    private void Age(int days) =>
        Change(index =>
        {
            foreach (var item in index["CachedItems"]!.Children<JProperty>())
                foreach (string date in (string[])["ExpirationDate", "LastUseTime"])
                    item.Value[date] = item.Value.Value<DateTime>(date).AddDays(-days);
        });

    private void Change(Action<JObject> change)
    {
        var index = JObject.Parse(File.ReadAllText(Index));
        change(index);
        File.WriteAllText(Index, index.ToString());
    }
}
