namespace Modules.General;

/// <summary>Puts pictures on the graphics device itself, and knows them there by numbers. 0 means that it failed.</summary>
public interface ITextureLoader
{
    /// <param name="callbackLoad">Gets the number that <see cref="LoadTextureAsync"/> gave out, and that of the finished picture. From any thread.</param>
    /// <param name="callbackFail">The same for a picture that does not load.</param>
    void Init(Action<nint, nint> callbackLoad, Action<nint, nint> callbackFail);

    TextureManager.TextureInfo GetInfo(string imagePath);

    nint LoadTexture(string imagePath, bool doMipMaps);

    /// <summary>Begins to load, and answers the number of something that can be drawn meanwhile.</summary>
    nint LoadTextureAsync(string imagePath, bool doMipMaps);

    void ReleaseTexture(nint texturePointer);

    void Deinit();
}
