using Engine.Synthesis;

namespace Benchmarks;

/// <summary>What sound costs: mixing on its own thread, and making what is heard for the first time.</summary>
internal static class SoundBenchmark
{
    private const int FrameLength = Mixer.Rate / 60;

    public static void Run()
    {
        Runtime.Reset();
        Mixer.HasOutput = true;
        var clip = AudioClip.FromSamples("tone", [.. Enumerable.Range(0, Mixer.Rate * 2).Select(static i => MathF.Sin(i * 0.05f) * 0.1f)], channels: 2);
        for (int i = 0; i < 24; i++)
        {
            var source = new SceneObject("sound").Add<AudioSource>();
            (source.Clip, source.IsLooping, source.Pitch) = (clip, true, 1 + i * 0.01f);
            source.Play();
        }
        var stereo = new float[FrameLength * 2];
        Measure.Print("24 voices, one frame", Measure.Nanoseconds(() => Mixer.Fill(stereo), 200) / 1e6, 0.5, "ms");
        Mixer.HasOutput = false;
        Runtime.Reset();

        Measure.Print("a plug that pops out", Milliseconds("Sounds/Hoses/pop", 20), 20, "ms");
        Measure.Print("a laugh", Milliseconds("Sounds/Voices/plumber_happy01", 10), 20, "ms");
        Measure.Print("a piece of music of 99 s", Milliseconds("Sounds/Music/music_gameplay", 1), 2000, "ms");
        Runtime.Reset();
    }

    private static double Milliseconds(string path, int calls)
    {
        var sound = Assets.Load<AudioClip>(path)!.Recipe!;
        return Measure.Nanoseconds(() => sound.Master(SoundBook.Current, "benchmark", take: 0).Dispose(), calls) / 1e6;
    }
}
