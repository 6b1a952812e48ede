namespace Engine;

/// <summary>Recorded sounds among the content.</summary>
internal sealed class AudioReader : AssetReader
{
    public override IReadOnlyList<string> Extensions => [".wav", ".ogg"];

    public override EngineObject Read(AssetFile file)
    {
        var clip = AudioClip.FromFile(file.ToString(), file.ReadBytes());
        clip.Name = file.Name;
        return clip;
    }
}
