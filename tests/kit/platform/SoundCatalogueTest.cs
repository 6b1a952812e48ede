using Modules.General;
using Modules.Sound.Catalogue;

namespace Tests.Kit;

/// <summary>Sounds that are chosen out of a catalogue.</summary>
public sealed class SoundCatalogueTest : EngineTest
{
    private readonly SoundItem item = new()
    {
        Name = "item",
        MinTimeBetweenPlays = 0,
        SubItems = [.. Enumerable.Range(0, 3).Select(static i => new SoundSubItem { Clip = AudioClip.Silent($"{i}", 1) })],
    };

    public SoundCatalogueTest()
    {
        var manager = new SceneObject("sounds").Add<SoundsManager>();
        manager.AudioCategories = [new SoundsCategory { Name = "all", Volume = 0.5f }, new SoundsCategory { Name = "toys", ParentCategoryName = "all", AudioItems = [item] }];
        manager.SimpleSoundTemplate = Assets.Load<SceneObject>("Prefabs/Sound/CatalogueSound");
        new SceneObject("ear").Add<AudioListener>();
        Frame();
    }

    [Theory]
    [InlineData(SoundPickSubItemMode.Sequence, "0 1 2 0 1 2")]
    [InlineData(SoundPickSubItemMode.Disabled, "")]
    public void An_item_chooses_among_its_recordings(SoundPickSubItemMode mode, string expected)
    {
        item.SubItemPickMode = mode;
        Assert.Equal(expected, string.Join(' ', Enumerable.Range(0, 6).Select(_ => SoundsManager.Play("item")?.SubItem!.Name).OfType<string>()));
    }

    [Fact]
    public void None_comes_twice_in_a_row_and_all_are_likely()
    {
        _ = SoundsManager.Instance!.GetAudioItem("item");
        var counts = new int[3];
        string last = "";
        for (int i = 0; i < 300; i++)
        {
            string next = item.ChooseSubItems(SoundPickSubItemMode.RandomNotSameTwice)![0].Name;
            Assert.NotEqual(last, next);
            counts[int.Parse(last = next)]++;
        }
        Assert.All(counts, static count => Assert.InRange(count, 70, 130));
    }

    [Fact]
    public void Too_many_make_room_or_stay_away()
    {
        item.MaxInstanceCount = 2;
        var first = SoundsManager.Play("item");
        SoundsManager.Play("item");
        SoundsManager.Play("item");
        Frames(2);
        Assert.Equal(2, Heard());
        Assert.False(first!.IsRunning);
        item.SkipWhenExeeded = true;
        Assert.Null(SoundsManager.Play("item"));
        // Their objects are used again, and are as good as new.
        SoundsManager.StopAllSounds(0);
        Frames(2);
        Assert.Equal(0, Heard());
        Assert.NotNull(SoundsManager.Play("item"));
        Frames(2);
        Assert.Equal(1, Heard());
    }

    [Fact]
    public void A_sound_pauses_until_nobody_has_a_reason()
    {
        var sound = SoundsManager.Play("item")!;
        Frame();
        Assert.Equal(0.5f, sound.TotalVolume);
        sound.Pause(true, "A", 0.1f);
        sound.Pause(true, "B", 0.1f);
        Frames(10);
        sound.Pause(false, "A", 0);
        sound.Pause(false, "C", 0);
        Frames(3);
        Assert.True(sound.IsPaused);
        sound.Pause(false, "B", 0.1f);
        Frames(10);
        Assert.Equal((false, true, 1), (sound.IsPaused, sound.IsPlaying, Heard()));
        Frames(60);
        Assert.False(sound.IsRunning);
    }

    [Fact]
    public void A_pause_also_holds_the_delay()
    {
        foreach (var recording in item.SubItems)
            recording.Delay = 0.1f;
        var sound = SoundsManager.Play("item")!;
        Frames(3);
        sound.Pause(true, "menu", 0.2f);
        Frames(30);
        Assert.Equal(0, sound.PlayingTime);
        sound.Pause(false, "menu", 0.2f);
        Frames(10);
        Assert.InRange(sound.PlayingTime, 0.05f, 0.15f);
        Frames(60);
        Assert.False(sound.IsRunning);
    }

    [Fact]
    public void Sounds_go_with_their_parent_and_the_next_ones_are_heard()
    {
        var parent = new SceneObject("parent");
        SoundsManager.Play("item", parent.Transform);
        Frame();
        parent.DestroyNow();
        SoundsManager.Play("item");
        Frames(2);
        Assert.Equal(1, Heard());
    }

    [Fact]
    public void One_piece_of_music_plays_at_a_time()
    {
        var first = SoundsManager.PlayMusic("item")!;
        Frame();
        SoundsManager.PauseMusic(0);
        Frames(2);
        var second = SoundsManager.PlayMusic("item");
        Frames(2);
        Assert.Equal((false, second), (first.IsRunning, SoundsManager.GetCurrentMusic()));
        // When it is over, its object plays something else.
        Frames(70);
        Assert.Same(second, SoundsManager.Play("item"));
        Assert.False(SoundsManager.StopMusic(0));
        Assert.Equal(1, Heard());
    }

    [Fact]
    public void A_recording_with_another_clip_forgets_its_file()
    {
        var recording = new SoundSubItem { Clipref = new AssetLink("Assets/StreamingAssets/file.ogg") };
        recording.Clip = AudioClip.Silent("clip", 1);
        Assert.Equal("clip", recording.Name);
        recording.Clip = null;
        Assert.Equal(SoundClipType.Unknown, recording.SubItemType);
    }

    [Fact]
    public void A_fade_that_turns_round_goes_on_from_where_it_is()
    {
        var fader = new SoundFader();
        fader.FadeIn(1);
        fader.Elapsed = 0.5f;
        fader.FadeOut(1);
        Assert.Equal(0.5f, fader.Fade);
        fader.Elapsed = 0.5f;
        Assert.Equal(0.25f, fader.Fade);
    }

    [Fact]
    public void Files_are_read_once_and_go_when_there_are_too_many()
    {
        Directory.CreateDirectory(Folder);
        WaveFile.Write(Path.Combine(Folder, "long.wav"), new float[6_000_000], 1, 44_100);
        var buffer = SoundsManager.Instance!.StreamingAudioBuffer;
        buffer.StreamingAssetsPath = Folder;
        var heard = new List<AudioClip?>();
        buffer.LoadClip("long", "Assets/StreamingAssets/long.wav", isStreaming: true, heard.Add);
        buffer.LoadClip("long", "Assets/StreamingAssets/long.wav", isStreaming: true, heard.Add);
        buffer.LoadClip("none", "/none.wav", isStreaming: true, heard.Add);
        FramesUntil(() => heard.Count == 3);
        Assert.Equal(2, heard.Count(static clip => clip is not null));
        // More than ten megabytes that nobody hears.
        Assert.Equal(0, buffer.CurrentBufferSize, 1e-3f);
    }

    private static int Heard() => SoundsManager.GetPlayingAudioObjects("item", includePausedAudio: false).Length;
}
