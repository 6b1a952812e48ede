namespace Engine;

/// <summary>Tells by its first bytes what a sound file is.</summary>
internal static class SoundFile
{
    public static Recording Read(byte[] file)
    {
        if (file.AsSpan().StartsWith("RIFF"u8))
            return WaveFile.Read(file);
        if (file.AsSpan().StartsWith("OggS"u8))
            return VorbisFile.Read(file);
        throw new FormatException("it is neither a WAV nor an Ogg Vorbis file.");
    }
}
