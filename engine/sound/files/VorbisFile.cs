using NVorbis;

namespace Engine;

/// <summary>Ogg Vorbis: the length is read at once, the sound is unpacked in the background and may be heard meanwhile.</summary>
internal static class VorbisFile
{
    public static Recording Read(byte[] file)
    {
        using var reader = new VorbisReader(new MemoryStream(file));
        if (reader.TotalSamples is <= 0 or > int.MaxValue / 8)
            throw new FormatException($"it claims to hold {reader.TotalSamples} moments.");
        return new Recording((int)reader.TotalSamples, reader.Channels, reader.SampleRate, recording => Unpack(file, recording));
    }

    private static void Unpack(byte[] file, Recording recording)
    {
        using var reader = new VorbisReader(new MemoryStream(file));
        var part = new float[recording.Rate / 5 * recording.Channels];
        for (int count = 1; count > 0;)
        {
            count = reader.ReadSamples(part, 0, part.Length);
            recording.Write(part.AsSpan(0, count));
        }
    }
}
