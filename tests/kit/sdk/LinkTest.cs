using Modules.General;

namespace Tests.Kit;

public sealed class LinkTest : EngineTest
{
    private readonly ContentFixture content = new();

    [Theory]
    [InlineData("Assets/Resources/Icons/coin.png", "coin", "Icons/coin", "")]
    [InlineData("Assets/StreamingAssets/audio/a.ogg", "a", "", "audio/a.ogg")]
    [InlineData("Assets/Other/a.b.png", "a.b", "", "")]
    [InlineData("Assets/Resources/bare", "", "", "")]
    public void The_path_says_how_it_is_loaded(string path, string name, string resource, string streamed)
    {
        var link = new AssetLink(path);
        string file = streamed.Length == 0 ? "" : Path.Combine(Folders.StreamedFiles, streamed);
        Assert.Equal((name, resource, file), (link.Name, link.ResourcePath, link.StreamingAssetPath));
        Assert.Equal(file.Length == 0 ? "" : "jar:file://" + file, link.CachedWWWStreamingAssetPath);
    }

    [Fact]
    public void Settings_link_by_path_or_by_identifier_and_load_on_demand()
    {
        content.Write("Icons/Coin.yaml", "at: [1, 2]");
        content.Write("Note.txt", "hello");
        content.Write("Streamed/guids", """{ "4f1c": "Assets/Resources/Note.txt" }""");
        content.Write("LinkSettings.yaml", "!LinkSettings { template: Icons/Coin, note: { assetGUID: 4f1c }, nowhere: { assetGUID: 77 } }");
        var settings = Assets.Load<LinkSettings>()!;

        Assert.False(settings.Template.IsLoaded);
        Assert.IsType<SceneObject>(settings.Template.GetAsset());
        Assert.Contains(((SceneObject)settings.Template.GetInstance()!).Transform, World.Roots);
        // Templates stay in memory for their copies.
        Assert.False(settings.Template.Unload());
        Assert.False(settings.Template.IsLoaded);

        var note = settings.Note.GetAsset();
        Assert.Equal("hello", ((TextAsset)note!).Text);
        Assert.True(settings.Note.Unload());
        Assert.False(note.Exists());
        Assert.Equal("hello", ((TextAsset)settings.Note.GetAsset()!).Text);

        Assert.Same(settings.Note.GetAsset(), new AssetResource("Note").GetAsset());

        object? answer = settings;
        settings.Nowhere.GetAssetAsync(asset => answer = asset);
        Assert.Null(answer);
    }

    [Fact]
    public void Loading_beside_the_game_calls_when_it_is_done_and_at_once_the_next_time()
    {
        content.Write("Note.txt", "hello");
        content.Write("Streamed/a.txt", "\ufeffstreamed");
        var queue = new AssetQueue();
        queue.Enqueue(new AssetStreaming("Assets/StreamingAssets/a.txt"));
        var link = new AssetLink("Assets/Resources/Note.txt");
        EngineObject? loaded = null;
        string? streamed = null;
        link.GetAssetAsync(asset => loaded = asset);
        new AssetLink("Assets/StreamingAssets/a.txt").GetWWWAsync(file => streamed = file?.Text);
        Assert.Null(queue.Dequeue());
        FramesUntil(() => loaded is not null && streamed is not null);
        Assert.Equal("streamed", streamed);

        loaded = null;
        link.GetAssetAsync(asset => loaded = asset);
        Assert.NotNull(loaded);
    }

    [Fact]
    public void A_missing_file_is_told()
    {
        Assert.Null(new AssetStreaming("Assets/StreamingAssets/none.txt").GetWWW());
        Assert.StartsWith("AssetLink Error WWW :: ", Assert.Single(TakeErrors()));
    }

    [Theory]
    [InlineData("a.b.c", "a.b")]
    [InlineData(".hidden", "")]
    [InlineData("bare", "")]
    [InlineData("end.", "")]
    public void Extensions_are_taken_off(string path, string expected) => Assert.Equal(expected, PathUtils.RemovePathExtension(path));

    [Fact]
    public void Files_and_folders_are_found_by_the_end_of_their_path()
    {
        content.Write("A/Icons/coin.txt", "");
        content.Write("B/Icons/coin.txt", "");
        string a = Path.Combine(Folders.ApplicationData, "A", "Icons");
        Assert.Equal(Path.Combine(a, "coin.txt"), PathUtils.FindPathByPattern("/A\\Icons//coin.txt", PathUtils.PathPatternType.File));
        Assert.Equal(a, PathUtils.FindPathByPattern("A/Icons", PathUtils.PathPatternType.Directory));
        Assert.Equal("", PathUtils.FindPathByPattern("C/Icons", PathUtils.PathPatternType.Directory));
    }

    [Fact]
    public void What_the_build_wrote_down()
    {
        content.Write("jenkins_build_info.json", """{ "BuildNumber": "77" }""");
        Assert.Equal(("77", ""), (BuildInfo.GetInfoByKey(BuildInfo.BuildNumberKey), BuildInfo.GetInfoByKey(BuildInfo.BranchKey)));
    }

    protected override void CleanUp() => content.Dispose();

    public sealed class LinkSettings : Asset
    {
        [field: Authored] public AssetLink Template { get; private set; }
        [field: Authored] public AssetLink Note { get; private set; }
        [field: Authored] public AssetLink Nowhere { get; private set; }
    }
}
