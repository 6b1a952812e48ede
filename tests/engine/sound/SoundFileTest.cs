using System.Diagnostics;

namespace Tests.Sound;

public sealed class SoundFileTest : EngineTest
{
    [Fact]
    public void Reads_Vorbis_in_the_background_and_knows_its_length_at_once()
    {
        var clip = AudioClip.FromFile("tone", ReadTone());
        Assert.Equal(0.5, clip.Length, 0.001);
        Assert.Equal((22050, 2), (clip.Rate, clip.Channels));
        clip.Prepare();
        var clock = Stopwatch.StartNew();
        while (!clip.IsReady && clock.Elapsed.TotalSeconds < 10)
            Thread.Sleep(1);
        // A sine of 441 Hz at half the level.
        Assert.InRange(clip.NextTake().Samples.Max(), 15000, 18000);
    }

    [Fact]
    public void What_is_written_as_wave_is_read_again()
    {
        string path = Path.GetTempFileName();
        WaveFile.Write(path, [0.5f, -0.5f, 1, -1], channels: 2, rate: 8000);
        var clip = AudioClip.FromFile("wave", File.ReadAllBytes(path));
        File.Delete(path);
        Assert.Equal((2, 2, 8000), (clip.Frames, clip.Channels, clip.Rate));
        Assert.All(clip.NextTake().Samples.Zip([16384, -16384, 32767, -32767]), static pair => Assert.InRange(pair.First - pair.Second, -2, 2));
    }

    [Theory]
    [InlineData("RIFF----WAVEfmt ", "format")]
    [InlineData("OggS and then nonsense", "")]
    [InlineData("a letter to my aunt", "neither")]
    [InlineData("", "neither")]
    public void A_broken_file_is_told_once_by_name_and_stays_silent(string text, string reason)
    {
        using var content = new ContentFixture();
        content.Write("Sounds/horn.ogg", text);
        var clip = Assets.Load<AudioClip>("Sounds/horn")!;
        Assert.True(clip.Length > 0);
        Assert.Equal("horn", clip.Name);
        string told = Assert.Single(TakeErrors());
        Assert.Contains("content/Sounds/horn.ogg", told, StringComparison.Ordinal);
        Assert.Contains(reason, told, StringComparison.Ordinal);
    }

    private static byte[] ReadTone()
    {
        using var file = typeof(SoundFileTest).Assembly.GetManifestResourceStream("tone.ogg")!;
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return bytes;
    }
}
