using Modules.General;
using Modules.Sound;

namespace Tests.Kit;

public sealed class SoundManagerTest : EngineTest
{
    private readonly AudioClip clip = AudioClip.FromSamples("beep", new float[Mixer.Rate / 2]);
    private readonly List<string> finished = [];
    private ContentFixture? content;

    [Fact]
    public void A_sound_leaves_when_it_was_heard_and_calls_back_once()
    {
        var manager = Make();
        var sound = Play(manager, "beep");
        Frames(20);
        Assert.Empty(finished);
        Assert.Equal(1, Children(manager));
        Frames(20);
        Assert.Equal(["beep"], finished);
        Assert.Equal(0, Children(manager));
        Assert.Null(sound.FinishPlayCallback);
    }

    [Fact]
    public void Stop_only_queues_and_the_callback_runs_once()
    {
        var manager = Make();
        var sound = Play(manager, "beep");
        Assert.True(manager.Stop(sound));
        Assert.True(manager.Stop(sound));
        Assert.Empty(finished);
        Frame();
        Assert.Equal(["beep"], finished);
        Assert.False(manager.Stop(sound));
    }

    [Fact]
    public void The_global_limit_replaces_the_newest()
    {
        var manager = Make();
        var sounds = Enumerable.Range(0, 10).Select(i => Play(manager, $"{i}")).ToList();
        sounds.Add(Play(manager, "one more"));
        Frame();
        Assert.Equal(["9"], finished);
        Assert.Equal(10, Children(manager));
        // What has left takes nobody's place.
        manager.Play(sounds[9]);
        Frame();
        Assert.Equal(10, Children(manager));
        Assert.True(manager.Stop(sounds[0]));
    }

    [Fact]
    public void The_limit_of_a_key_replaces_its_newest()
    {
        var manager = Make();
        manager.AddSound("bell", clip, replaceIfExists: false, limiter: 1);
        manager.Play("bell", _ => finished.Add("first"));
        Play(manager, "beep");
        manager.Play("bell", _ => finished.Add("second"));
        Frame();
        Assert.Equal(["first"], finished);
    }

    [Fact]
    public void Pauses_wait_for_all_their_reasons()
    {
        var manager = Make();
        var sound = Play(manager, "beep");
        Frame();
        manager.Pause(sound, "A");
        manager.Pause(sound, "B");
        manager.Unpause(sound, "A");
        Assert.False(sound.Source.IsPlaying);
        manager.Unpause(sound, "B");
        Assert.True(sound.Source.IsPlaying);
        manager.PauseAll();
        manager.PauseAll("menu");
        manager.UnpauseAll("menu");
        Assert.False(sound.Source.IsPlaying);
        manager.UnpauseAll();
        Assert.True(sound.Source.IsPlaying);
        // Whoever plays it anew has forgotten how often he paused it.
        manager.Pause(sound);
        manager.Pause(sound);
        manager.Play(sound);
        manager.Pause(sound, "menu");
        manager.Unpause(sound, "menu");
        Assert.True(sound.Source.IsPlaying);
    }

    [Fact]
    public void Switches_reasons_and_the_block_decide_together_what_is_heard()
    {
        var manager = Make();
        manager.AddSound("tune", new SoundConfig { Clip = clip, TypeOfSound = SoundType.Music }, replaceIfExists: false, limiter: -1);
        var effect = Play(manager, "beep");
        var music = manager.Play("tune")!;

        manager.Mute(effect, "X");
        manager.IsSoundEnabled = false;
        manager.IsSoundEnabled = true;
        Assert.True(effect.IsMuted, "A reason outlives the switch.");
        Assert.False(music.IsMuted);
        manager.IsSoundEnabled = false;
        manager.Unmute(effect, "X");
        Assert.True(effect.IsMuted, "The switch is off.");
        manager.IsSoundEnabled = true;
        Assert.False(effect.IsMuted);

        manager.SetBlocked(true, "ad");
        var late = Play(manager, "late");
        Assert.True(late.IsMuted && effect.IsMuted && music.IsMuted);
        Assert.False(manager.IsSoundEnabled || manager.IsMusicEnabled);
        manager.SetBlocked(false, "ad");
        Assert.False(late.IsMuted || effect.IsMuted || music.IsMuted);

        manager.Mute(effect, "X");
        manager.IsMutedGlobally = true;
        manager.IsMutedGlobally = false;
        Assert.Equal((true, false), (effect.IsMuted, music.IsMuted));
    }

    [Fact]
    public void Fades_run_on_real_time_and_end_with_their_calls()
    {
        var manager = Make();
        Time.Scale = 0;
        manager.AddSound("tune", new SoundConfig { Clip = clip, Loop = true }, replaceIfExists: false, limiter: -1);
        var sound = manager.PlaySoundWithFade("tune", 0.8f, 0.5f, _ => finished.Add("in"))!;
        Assert.Equal(0, sound.Volume);
        Frame();
        Assert.InRange(sound.Volume, 0, 0.2f);
        Frames(35);
        Assert.Equal(0.8f, sound.Volume, 0.001f);
        manager.StopSoundWithFade(sound, 0.5f, () => finished.Add("out"));
        Frames(35);
        Assert.Equal(["in", "out"], finished);
        Assert.Equal(0, Children(manager));
    }

    [Fact]
    public void A_sound_that_is_called_back_while_it_fades_stays()
    {
        var manager = Make();
        manager.AddSound("tune", new SoundConfig { Clip = clip, Loop = true }, replaceIfExists: false, limiter: -1);
        var sound = manager.Play("tune")!;
        manager.StopSoundWithFade(sound, 0.3f, () => finished.Add("out"));
        Frames(5);
        manager.PlaySoundWithFade(sound, 0.8f, 0.1f, null);
        Frames(30);
        Assert.Equal((0.8f, 1), (sound.Volume, Children(manager)));
        Assert.Equal(["out"], finished);
    }

    [Fact]
    public void What_cannot_be_heard_frees_its_place()
    {
        var manager = Make(silenceNoSoundExceptions: true);
        manager.AddSound("nothing", new SoundConfig(), replaceIfExists: false, limiter: -1);
        manager.AddSound("tick", AudioClip.FromSamples("tick", [0.5f]), replaceIfExists: false, limiter: -1);
        Assert.Null(manager.Play("unknown"));
        manager.Play("nothing", _ => finished.Add("nothing"));
        manager.Play("tick", _ => finished.Add("tick"));
        Frames(3);
        Assert.Equal(["nothing", "tick"], finished);
    }

    [Fact]
    public void A_missing_sound_is_named()
    {
        var manager = Make();
        Assert.Equal("Sound with key horn not found", Assert.Throws<KeyNotFoundException>(() => manager.Play("horn")).Message);
        manager.AddSound("mute", new SoundConfig(), replaceIfExists: false, limiter: -1);
        Assert.Equal("SoundConfig with key mute has no sound", Assert.ThrowsAny<NullReferenceException>(() => manager.Play("mute")).Message);
    }

    [Fact]
    public void A_prepared_sound_belongs_to_its_caller()
    {
        var manager = Make();
        manager.AddSound("beep", clip, replaceIfExists: false, limiter: -1);
        var sound = manager.InstantiateSound("beep", new Vector3(1, 2, 3), _ => finished.Add("never"))!;
        Assert.Equal(new Vector3(1, 2, 3), sound.Source.Transform.Position);
        Assert.False(sound.Source.IsPlaying);
        manager.Play(sound);
        Frames(60);
        Assert.False(manager.Stop(sound));
        Assert.True(sound.IsValid);
        Assert.Empty(finished);
    }

    [Fact]
    public void A_button_plays_a_sound_that_is_known_without_a_clip()
    {
        var manager = Make();
        content!.Write("UiSoundSettings.yaml", "!UiSoundSettings { tapticPresets: { Coin: { sound: beep } } }");
        Services.CreateServiceSingleton<ISoundManager, SoundManager>(manager);
        manager.AddSound("beep", clip, replaceIfExists: false, limiter: -1);
        Modules.UiKit.UiSoundSettings.PlayTapticPreset("Coin");
        Assert.Equal(1, Children(manager));
    }

    /// <summary>Over the title there is no manager yet, but there are buttons, and the switch that the player has set.</summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_press_is_heard_before_the_services_have_started(bool isSoundOn, int heard)
    {
        new StatisticsManager().IsSoundEnabled = isSoundOn;
        Modules.UiKit.UiSoundSettings.PlayTapticPreset(Modules.UiKit.UiSoundSettings.DefaultPreset);
        Frame();
        Assert.Equal(heard, Mixer.VoiceCount);
        Frames(60);
        Assert.Equal(0, Mixer.VoiceCount);
    }

    private IAudioSourceWrapper Play(SoundManager manager, string key) => manager.AddSoundAndPlay(key, clip, _ => finished.Add(key))!;

    private static int Children(SoundManager manager) => manager.Transform.ChildCount;

    [Fact]
    public void The_start_makes_it_from_its_template_and_six_pieces_of_music_wait_together()
    {
        InitializationQueue.Instance.AddService<SoundManager>(Assets.Load<SceneObject>("Prefabs/Sound/SoundManager")!).Apply();
        var manager = (SoundManager)Services.SoundManager!;
        string[] keys = ["music_gameplay", "music_builder_city", "music_meta_features", "music_win_result", "music_ingame", "music_bonus"];
        var music = keys.Select(key => manager.Play(key)!).ToList();
        music.ForEach(piece => manager.Pause(piece));
        manager.Unpause(music[4]);
        for (int i = 0; i < 20; i++)
            manager.Play("pop");
        Frames(60);
        Assert.All(music, piece => Assert.Equal(piece == music[4] ? 1 : 0, piece.Time, 0.05));
        Assert.All(music, piece => Assert.True(piece.Loop && piece.Source.Clip!.Length >= 45));
        // What is still being loaded must not meet the next test.
        FramesUntil(() => manager.Catalogue.Values.All(static config => !config.ShouldUsePreload || config.Clip.Exists()));
    }

    protected override void CleanUp() => content?.Dispose();

    private SoundManager Make(bool silenceNoSoundExceptions = false)
    {
        content = new ContentFixture();
        content.Write("Sound.yaml", "AudioSource:\nAudioSourceWrapper: { source: . }");
        content.Write("Manager.yaml", $"SoundManager: {{ audioSourceWrapperTemplate: Sound, silenceNoSoundExceptions: {(silenceNoSoundExceptions ? "yes" : "no")} }}");
        return Assets.Load<SoundManager>("Manager")!.Copy();
    }
}
