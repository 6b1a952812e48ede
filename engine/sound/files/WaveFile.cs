using System.Buffers.Binary;

namespace Engine;

/// <summary>WAV: whole numbers of 8, 16, 24 or 32 bits, or floats.</summary>
public static class WaveFile
{
    private const int Whole = 1;
    private const int Float = 3;
    private const int Extensible = 0xFFFE;

    /// <summary>Writes samples between -1 and 1 with 16 bits.</summary>
    public static void Write(string path, ReadOnlySpan<float> samples, int channels, int rate)
    {
        using var writer = new BinaryWriter(File.Create(path));
        writer.Write("RIFF"u8);
        writer.Write(36 + samples.Length * 2);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)Whole);
        writer.Write((short)channels);
        writer.Write(rate);
        writer.Write(rate * channels * 2);
        writer.Write((short)(channels * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(samples.Length * 2);
        foreach (float sample in samples)
            writer.Write((short)MathF.Round(Math.Clamp(sample, -1, 1) * short.MaxValue));
    }

    internal static Recording Read(ReadOnlySpan<byte> file)
    {
        var format = Chunk(file, "fmt "u8);
        if (format.Length < 16)
            throw new FormatException("it does not say its format.");
        int kind = Number(format), channels = Number(format[2..]), rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]), bits = Number(format[14..]);
        if (kind == Extensible && format.Length >= 26)
            kind = Number(format[24..]);
        if (channels is < 1 or > 2 || rate is < 1000 or > 400000)
            throw new FormatException($"it claims {channels} channels and {rate} moments a second; one or two channels are heard.");
        if (kind is not (Whole or Float) || bits is not (8 or 16 or 24 or 32) || (kind == Float && bits != 32))
            throw new FormatException($"its samples (kind {kind}, {bits} bits) are none that can be read.");
        var data = Chunk(file, "data"u8);
        int size = bits / 8;
        var samples = new float[data.Length / size / channels * channels];
        for (int i = 0; i < samples.Length; i++)
        {
            var sample = data.Slice(i * size, size);
            samples[i] = size switch
            {
                1 => (sample[0] - 128) / 128f,
                2 => BinaryPrimitives.ReadInt16LittleEndian(sample) / 32768f,
                3 => ((sample[2] << 24) | (sample[1] << 16) | (sample[0] << 8)) / 2147483648f,
                _ => kind == Float ? BinaryPrimitives.ReadSingleLittleEndian(sample) : BinaryPrimitives.ReadInt32LittleEndian(sample) / 2147483648f,
            };
        }
        if (samples.Length == 0)
            throw new FormatException("it holds no sound.");
        return Recording.Of(samples, channels, rate);
    }

    /// <summary>The content of the first chunk with this name. One that was cut off gives what is there.</summary>
    private static ReadOnlySpan<byte> Chunk(ReadOnlySpan<byte> file, ReadOnlySpan<byte> name)
    {
        for (int at = 12; at + 8 <= file.Length;)
        {
            long length = BinaryPrimitives.ReadUInt32LittleEndian(file[(at + 4)..]);
            var content = file.Slice(at + 8, (int)Math.Min(length, file.Length - at - 8));
            if (file.Slice(at, 4).SequenceEqual(name))
                return content;
            // Chunks begin at even places.
            at = (int)Math.Min(file.Length, at + 8 + length + (length & 1));
        }
        return [];
    }

    private static int Number(ReadOnlySpan<byte> bytes) => BinaryPrimitives.ReadUInt16LittleEndian(bytes);
}
