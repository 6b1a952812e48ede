namespace Engine;

/// <summary>A texture that a camera draws into. It has a depth buffer of its own, and is clear until a camera has drawn.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height);
