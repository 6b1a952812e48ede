namespace Modules.General;

/// <summary>The picture that the system shows while the program starts, for a loader that takes over from it.</summary>
public interface ISplashHelper
{
    /// <summary>How large it stands on the screen; zero until it was loaded.</summary>
    Vector2 SplashSize { get; }

    /// <summary>Nothing where this build has no such picture.</summary>
    Texture? LoadSplash();

    void UnloadSplash(Texture? texture);
}

/// <inheritdoc cref="ISplashHelper"/>
public sealed class SplashHelper : ISplashHelper
{
    private readonly SplashHelperAndroid splashHelperImplementor = new();

    public Vector2 SplashSize => splashHelperImplementor.SplashSize;

    public Texture? LoadSplash() => splashHelperImplementor.LoadSplash();

    public void UnloadSplash(Texture? texture) => splashHelperImplementor.UnloadSplash(texture);
}

/// <summary>For systems that show no picture of their own.</summary>
public sealed class SplashHelperDummy : ISplashHelper
{
    public Vector2 SplashSize => throw new NotImplementedException();

    public Texture? LoadSplash() => throw new NotImplementedException();

    public void UnloadSplash(Texture? texture) => throw new NotImplementedException();
}
