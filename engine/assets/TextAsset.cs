namespace Engine;

/// <summary>A text that code reads as it is.</summary>
public sealed class TextAsset(string text) : EngineObject
{
    public string Text { get; } = text;
}

internal sealed class TextReader : AssetReader
{
    public override IReadOnlyList<string> Extensions { get; } = [".txt", ".json", ".csv"];

    public override EngineObject Read(AssetFile file) => new TextAsset(file.ReadText());
}
