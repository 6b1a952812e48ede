namespace Tests.Sound;

public sealed class MixerTest : EngineTest
{
    protected override void CleanUp() => Mixer.HasOutput = false;

    [Theory]
    [InlineData(1, 1, 61)]
    [InlineData(1, 2, 31)]
    [InlineData(0.001, 1, 2)]
    public void Without_a_device_a_sound_ends_in_time_and_is_seen_to_play(double seconds, float pitch, int frames)
    {
        var source = Play(Tone(seconds));
        source.Pitch = pitch;
        bool wasSeen = false;
        int count = 0;
        for (; source.IsPlaying && count < 1000; count++)
        {
            Frame();
            wasSeen |= source.Time > 0;
        }
        Assert.True(wasSeen, "Whoever waits for the end must see a time above 0 first.");
        Assert.InRange(count, frames - 1, frames + 1);
        Assert.Equal(0, source.Time);
        Assert.Equal(0, Mixer.VoiceCount);
    }

    [Fact]
    public void A_pause_holds_time_and_a_mute_does_not()
    {
        var source = Play(Tone(1));
        Frame(0.25);
        source.Pause();
        Frame(0.25);
        Assert.Equal(0.25, source.Time, 0.001);
        Assert.False(source.IsPlaying);

        source.Resume();
        source.IsMuted = true;
        Frame(0.25);
        Assert.Equal(0.5, source.Time, 0.001);

        source.Time = 0.9f;
        Assert.Equal(0.9, source.Time, 0.001);
        source.IsLooping = true;
        Frame(0.3);
        Assert.Equal(0.2, source.Time, 0.001);

        source.Owner.DestroyNow();
        Frame();
        Assert.Equal(0, Mixer.VoiceCount);
    }

    [Fact]
    public void Sounds_add_up_with_volume_and_pan_and_never_pass_the_top()
    {
        Mixer.HasOutput = true;
        var left = Play(Steady(0.5f));
        left.Volume = 0.5f;
        left.Pan = -1;
        Play(Steady(0.25f));
        var stereo = new float[2000];
        Mixer.Fill(stereo);
        Assert.Equal(0.5f, stereo[0], 0.001f);
        Assert.Equal(0.25f, stereo[^1], 0.001f);

        for (int i = 0; i < 9; i++)
            Play(Steady(0.9f));
        Mixer.Fill(stereo);
        Assert.InRange(stereo.Max(), 0.95f, 1f);
    }

    [Fact]
    public void Stop_and_pause_fade_instead_of_clicking()
    {
        Mixer.HasOutput = true;
        var source = Play(Steady(0.5f));
        var stereo = new float[2000];
        Mixer.Fill(stereo);
        source.Pause();
        Mixer.Fill(stereo);
        Assert.Equal(0, stereo[^1]);
        Assert.True(LargestStep(stereo) < 0.01f);
        source.Resume();
        Mixer.Fill(stereo);
        Assert.Equal(0.5f, stereo[^1], 0.001f);
        Assert.True(LargestStep(stereo) < 0.01f);
        source.Stop();
        Mixer.Fill(stereo);
        Assert.True(stereo[0] > 0.4f && LargestStep(stereo) < 0.01f);
    }

    [Fact]
    public void In_the_background_all_is_silent_and_waits()
    {
        Mixer.HasOutput = true;
        var source = Play(Steady(0.5f));
        var stereo = new float[2000];
        Mixer.Fill(stereo);
        Application.ReportBackground(true);
        Frame();
        Mixer.Fill(stereo);
        Assert.True(stereo[0] > 0.4f && LargestStep(stereo) < 0.01f);
        for (int i = 0; i < 100; i++)
            Mixer.Fill(stereo);
        Assert.Equal(0, stereo.Max());
        Application.ReportBackground(false);
        Frame();
        Mixer.Fill(stereo);
        Assert.True(stereo[^1] > 0.4f && LargestStep(stereo) < 0.01f);
        Frame();
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void A_lost_device_does_not_stop_time()
    {
        Mixer.HasOutput = true;
        var source = Play(Tone(1));
        Frames(120);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Music_that_waits_is_made_before_it_is_wanted_unless_it_is_muted()
    {
        Mixer.HasOutput = true;
        AudioClip silenced = Piece(), next = Piece();
        foreach (var clip in (AudioClip[])[silenced, next])
        {
            var source = new SceneObject("Music").Add<AudioSource>();
            (source.Clip, source.IsLooping, source.IsMuted) = (clip, true, clip == silenced);
            source.Play();
            source.Pause();
        }
        var stereo = new float[2000];
        FramesUntil(() =>
        {
            Mixer.Fill(stereo);
            return next.IsReady;
        });
        Assert.False(silenced.IsReady);

        static AudioClip Piece() => new("piece", new Recording(100, 1, Mixer.Rate, static into => into.Write(new float[100])));
    }

    [Fact]
    public void Mixing_allocates_nothing()
    {
        Mixer.HasOutput = true;
        for (int i = 0; i < 24; i++)
            Play(Tone(20)).Pitch = 1 + i * 0.01f;
        var stereo = new float[1470];
        Assert.Equal(
            0,
            BytesInHundred(() =>
            {
                Mixer.Fill(stereo);
                Frame();
            })
        );
    }

    private static AudioSource Play(AudioClip clip)
    {
        var source = new SceneObject("Sound").Add<AudioSource>();
        source.Clip = clip;
        source.Play();
        return source;
    }

    private static AudioClip Tone(double seconds) =>
        AudioClip.FromSamples("tone", [.. Enumerable.Range(0, (int)(seconds * Mixer.Rate)).Select(static i => MathF.Sin(i * 0.05f) * 0.1f)]);

    private static AudioClip Steady(float level) => AudioClip.FromSamples("steady", [.. Enumerable.Repeat(level, Mixer.Rate)]);

    private static float LargestStep(float[] stereo)
    {
        float largest = 0;
        for (int i = 2; i < stereo.Length; i++)
            largest = Math.Max(largest, Math.Abs(stereo[i] - stereo[i - 2]));
        return largest;
    }
}
