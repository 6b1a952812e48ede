/// <summary>What a client looks like before and after something foul has come out of the pipe.</summary>
public sealed class CharacterExtraAssets : Component
{
    /// <summary>Nothing for those who are clean.</summary>
    [Authored] private Texture? normalTexture2D;

    [Authored] private Texture? burnedTexture2D;

    public Texture? normalTexture => normalTexture2D;

    public Texture? burnedTexture => burnedTexture2D;
}
