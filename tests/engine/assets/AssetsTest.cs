using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Tests;

public sealed class AssetsTest : IDisposable
{
    private const string Dot = "<svg xmlns='http://www.w3.org/2000/svg' width='4' height='4'><circle cx='2' cy='2' r='2'/></svg>";

    private readonly ContentFixture content = new();

    public AssetsTest()
    {
        MainThread.Own();
        StoneReader.IsLifting.Reset();
        StoneReader.IsLifted.Reset();
        content.Write("Texts/hello.txt", "Hello");
        content.Write("Texts/broken.stone", "");
        content.Write("Texts/pebble.stone", "grey");
    }

    public void Dispose() => content.Dispose();

    [Fact]
    public void One_path_gives_one_asset()
    {
        var hello = Assets.Load<TextAsset>("Texts/hello");
        Assert.Equal("Hello", hello?.Text);
        Assert.Equal("hello", hello?.Name);
        Assert.Same(hello, Assets.Load("Texts/hello"));
        Assert.Same(Assets.Load<Pebble>("Texts/pebble"), Assets.Load<Pebble>("Texts/pebble"));
    }

    [Theory]
    [InlineData("Texts/none")]
    [InlineData("texts/hello")]
    [InlineData("Texts/hello.txt")]
    [InlineData("")]
    public void What_is_missing_is_nothing(string path)
    {
        Assert.Null(Assets.Load(path));
        Assert.Null(Assets.Load<Texture>("Texts/hello"));
        Assert.Empty(content.Lines);
    }

    [Fact]
    public void A_file_serves_all_values_that_have_none_of_their_own()
    {
        content.Write("Icons/Icon_[TestFruit].yaml", "name: $TestFruit tree");
        content.Write("Icons/Icon_Pear.yaml", "name: pear");
        content.Write("Icons/Icon_[Unknown].txt", "as it is");
        string names = string.Join(", ", new[] { "None", "Apple", "Pear", "Plum", "[TestFruit]" }.Select(static fruit => Assets.Load<SceneObject>("Icons/Icon_" + fruit)?.Name));
        Assert.Equal(", Apple tree, pear, Plum tree, ", names);
        Assert.Equal("as it is", Assets.Load<TextAsset>("Icons/Icon_[Unknown]")?.Text);
    }

    [Fact]
    public void A_broken_file_is_named_once_and_counts_as_missing()
    {
        Assert.Null(Assets.Load("Texts/broken"));
        Assert.Null(Assets.Load("Texts/broken"));
        Assert.EndsWith("Texts/broken.stone does not load: A stone needs a colour.", Assert.Single(content.Lines));
    }

    [Fact]
    public async Task Loading_in_the_background_ends_while_the_main_thread_sleeps()
    {
        var request = Assets.LoadInBackground<TextAsset>("Texts/hello");
        for (var clock = Stopwatch.StartNew(); !request.IsCompleted && clock.Elapsed.TotalSeconds < 5;)
            Thread.Sleep(1);
        Assert.True(request.IsCompletedSuccessfully);
        Assert.Same(Assets.Load("Texts/hello"), await request);
    }

    [Fact]
    public void What_is_unloaded_is_gone_for_those_who_hold_it()
    {
        var hello = Assets.Load<TextAsset>("Texts/hello");
        Assert.True(Assets.Unload(hello));
        Assert.False(hello.Exists());
        Assert.False(Assets.Unload(hello));
        Assert.Equal("Hello", Assets.Load<TextAsset>("Texts/hello")?.Text);

        // A drawing lends its texture to whoever asks for one.
        content.Write("Dot.svg", Dot);
        Assert.True(Assets.Unload(Assets.Load<Texture>("Dot")));
        Assert.True(Assets.Load<Texture>("Dot").Exists());
    }

    [Fact]
    public void Only_what_nobody_holds_is_released()
    {
        var held = Assets.Load("Texts/hello");
        var loose = LoadLoosely("Texts/pebble");
        content.Write("Carts/Red.yaml", "children: { Wheel: }");
        var template = LoadLoosely("Carts/Red");
        var copy = CopyOf(template);
        Assets.ReleaseUnused();
        GC.Collect();
        Assert.False(loose.IsAlive);
        Assert.Same(held, Assets.Load("Texts/hello"));
        // A second edition would have meshes of its own.
        Assert.Same(template.Target, Assets.Load("Carts/Red"));
        GC.KeepAlive(copy);
    }

    [Fact]
    public void A_copy_of_an_asset_changes_alone()
    {
        var texture = new Texture(1, 1, [new ColorBytes(1, 2, 3)]) { Name = "dot" };
        var material = new Material(new Shader("", ""));
        int main = Shader.Property("_MainTex");
        material.Properties.Set(main, texture);

        var copy = Assets.Copy(material);
        copy.Properties.Set(main, (Texture?)null);
        Assert.Same(texture, material.Properties.GetTexture(main));
        Assert.Same(material.Shader, copy.Shader);

        var dot = Assets.Copy(texture);
        dot.Pixels![0] = default;
        Assert.Equal(1, texture.Pixels![0].R);

        content.Write("Dot.svg", Dot);
        Assert.Equal(8, Assets.Copy(Assets.Load<Sprite>("Dot")!).At(new Vector2(8)).Texture.Width);
    }

    [Fact]
    public async Task What_is_there_need_not_wait_for_what_is_being_read()
    {
        content.Write("Stones/Red.stone", "red");
        content.Write("Stones/Heavy.stone", "heavy");
        var red = Assets.Load<Stone>("Stones/Red");
        // It is held: that it was let go makes no difference.
        Assets.ReleaseUnused();

        var heavy = Assets.LoadInBackground<Stone>("Stones/Heavy");
        StoneReader.IsLifting.Wait();
        Assert.Same(red, Assets.Load<Stone>("Stones/Red"));
        StoneReader.IsLifted.Set();

        // A test's clock is faster than a disk: it stands still until all is read.
        Beside.CatchUp();
        Assert.True(heavy.IsCompleted);
        Assert.NotNull(await heavy);
    }

    [Fact]
    public async Task The_game_reads_between_the_files_of_what_is_read_beside_it()
    {
        content.Write("Stones/Wall.stone", "many");
        content.Write("Stones/Brick.stone", "red");
        content.Write("Stones/Small.stone", "grey");

        var wall = Assets.LoadInBackground<Stone>("Stones/Wall");
        StoneReader.IsLifting.Wait();
        Assert.NotNull(Assets.Load<Stone>("Stones/Small"));
        Assets.ReleaseUnused();
        Assert.False(StoneReader.IsWallUp);

        // Whoever asks for the wall itself gets it when it stands.
        _ = Task.Run(async () =>
        {
            await Task.Delay(20);
            StoneReader.IsLifted.Set();
        });
        var whole = Assets.Load<Stone>("Stones/Wall");
        Assert.True(StoneReader.IsWallUp);
        Assert.Same(whole, await wall);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference LoadLoosely(string path) => new(Assets.Load(path));

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static SceneObject CopyOf(WeakReference template) => ((SceneObject)template.Target!).Copy();

    private sealed class Pebble(Stone stone) : EngineObject
    {
        public Stone Stone { get; } = stone;
    }

    private sealed class Stone : EngineObject;

    private sealed class StoneReader : AssetReader
    {
        public override IReadOnlyList<string> Extensions { get; } = [".stone"];

        public static ManualResetEventSlim IsLifting { get; } = new();

        public static ManualResetEventSlim IsLifted { get; } = new();

        public static bool IsWallUp { get; private set; }

        public override EngineObject Read(AssetFile file)
        {
            string color = file.ReadText();
            if (color == "many")
            {
                IsLifting.Set();
                for (var clock = Stopwatch.StartNew(); !IsLifted.IsSet && clock.Elapsed.TotalSeconds < 10;)
                    Assets.Load("Stones/Brick");
                IsWallUp = true;
            }
            if (color == "heavy")
            {
                IsLifting.Set();
                IsLifted.Wait();
            }
            return color == "" ? throw new FormatException("A stone needs a colour.") : new Stone();
        }

        public override EngineObject? View(EngineObject asset, Type kind) => kind == typeof(Pebble) ? new Pebble((Stone)asset) : null;
    }
}
