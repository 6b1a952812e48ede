using Modules.Corvex;
using Modules.General;

namespace Tests.Kit;

public sealed class TextureManagerTest : EngineTest
{
    [Fact]
    public void A_streamed_picture_arrives_in_the_texture_that_was_given_out()
    {
        string path = Path.Combine(Folder, "red.png");
        PictureFile.Save(path, new ColorBytes[6].FillWith(new ColorBytes(255, 0, 0)), 3, 2);
        var later = TextureManager.LoadTextureAsync(path, preloadWidth: 8, preloadHeight: 8);
        FramesUntil(() => later.Width != 8);
        Assert.Equal((3, 2, new ColorBytes(255, 0, 0)), (later.Width, later.Height, later.Pixels![5]));
        Assert.Equal(3, TextureManager.LoadTexture(path).Width);
    }

    [Fact]
    public void What_is_no_picture_gives_a_small_black_one()
    {
        Directory.CreateDirectory(Folder);
        string path = Path.Combine(Folder, "text.png");
        File.WriteAllText(path, "no picture");
        Assert.Equal(4, TextureManager.LoadTexture(path).Width);
        Assert.Null(TextureManager.LoadTextureEditor(path));
        Assert.Null(TextureManager.LoadTextureEditor(path + ".none"));
        Assert.Equal([$"File <{path}.none> does not exist", "Image bytes is null"], TakeErrors());
    }

    [Fact]
    public void A_loader_of_the_system_reports_by_its_numbers()
    {
        var first = new Loader();
        var second = new Loader();
        TextureManager.RegisterLoader(first);
        Assert.Equal(7, TextureManager.LoadTexture("there").NativeHandle);
        Assert.Equal((4, 0), (TextureManager.LoadTexture("missing").Width, (int)TextureManager.LoadTexture("missing").NativeHandle));
        TextureManager.RegisterLoader(second);
        var texture = TextureManager.LoadTextureAsync("there");
        Assert.Equal(["init", "deinit"], first.Story);

        second.Load!(8, 0);
        Assert.Equal(8, texture.NativeHandle);
        second.Load(8, 9);
        second.Load(8, 10);
        Assert.Equal(9, texture.NativeHandle);

        var failing = TextureManager.LoadTextureAsync("there");
        second.Fail!(8, 0);
        second.Load(8, 11);
        Assert.Equal(8, failing.NativeHandle);
        TextureManager.UnloadTexture(failing);

        var unwanted = TextureManager.LoadTextureAsync("there");
        TextureManager.UnloadTexture(unwanted);
        second.Load(8, 12);
        Assert.Equal(0, unwanted.NativeHandle);
        Assert.Equal(["init", "release 8", "release 8"], second.Story);
    }

    [Fact]
    public void Routines_do_one_step_a_frame_and_call_at_the_end()
    {
        int steps = 0;
        bool isOver = false;
        AsyncOperationExtension.StartRoutine(Steps(), () => isOver = true);
        Frames(2);
        Assert.Equal((3, false), (steps, isOver));
        Frame();
        Assert.True(isOver);

        bool isDone = false;
        AsyncOperationExtension.StartRoutine(Task.CompletedTask, () => isDone = true);
        Assert.True(isDone);

        var stopped = AsyncOperationExtension.StartRoutine(Steps(), () => Assert.Fail("It was stopped."));
        AsyncOperationExtension.StopRoutine(stopped);
        Frames(5);

        IEnumerator<int> Steps()
        {
            for (int i = 0; i < 3; i++)
                yield return ++steps;
        }
    }

    [Fact]
    public void Stores_have_settings_of_their_own_and_lists_come_from_classes()
    {
        Assert.Same(TargetSettings.Instance.For(AndroidTarget.GooglePlay), TargetSettings.Instance.Settings);
        Assert.Throws<NotImplementedException>(() => TargetSettings.Instance.For(AndroidTarget.Samsung));
        Assert.Equal(["1", "2", "3"], new EnumAttribute(typeof(Numbers)).ListForEnum!);
        Assert.Equal(["one", null, "3"], new EnumAttribute(typeof(Numbers), nameof(Numbers.All)).ListForEnum!);
    }

    private static class Numbers
    {
        public const int One = 1;
        public const int Two = 2;
        public const int Three = 3;

        public static object?[] All() => ["one", null, Three];
    }

    private sealed class Loader : ITextureLoader
    {
        public List<string> Story { get; } = [];
        public Action<nint, nint>? Load { get; private set; }
        public Action<nint, nint>? Fail { get; private set; }

        public void Init(Action<nint, nint> callbackLoad, Action<nint, nint> callbackFail)
        {
            (Load, Fail) = (callbackLoad, callbackFail);
            Story.Add("init");
        }

        public TextureManager.TextureInfo GetInfo(string imagePath) => new(imagePath == "there", 2, 2);

        public nint LoadTexture(string imagePath, bool doMipMaps) => 7;

        public nint LoadTextureAsync(string imagePath, bool doMipMaps) => 8;

        public void ReleaseTexture(nint texturePointer) => Story.Add($"release {texturePointer}");

        public void Deinit() => Story.Add("deinit");
    }
}
