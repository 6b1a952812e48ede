namespace Engine;

/// <summary>Tells by its first bytes what a sound file is.</summary>
internal static class SoundFile
{
    public static Recording Read(string name, byte[] file)
    {
        if (file.AsSpan().StartsWith("RIFF"u8))
            return WaveFile.Read(name, file);
        if (file.AsSpan().StartsWith("OggS"u8))
            return VorbisFile.Read(name, file);
        throw new FormatException("it is neither a WAV nor an Ogg Vorbis file.");
    }
}
