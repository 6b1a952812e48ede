namespace Kvor.Services;

/// <summary>The running segment or lobby, for code that knows no levels.</summary>
public interface IPlayground
{
    /// <summary>A segment has come, or the lobby, in this theme.</summary>
    event Action<ThemeType>? OnThemeChanged;

    /// <summary>A segment has come that wants to be seen at this size.</summary>
    event Action<float>? OnSegmentFramed;

    /// <summary>Parent of what is made for the running level.</summary>
    Transform? LevelRoot { get; }

    /// <summary>Before sand some colours are easier to see than others.</summary>
    bool IsInSand { get; }

    /// <summary>Liquid on its way: all eyes follow it.</summary>
    Vector3? LiquidFront { get; }

    /// <summary>Leads from the world into the picture that the player will have, while the camera still shows him something else.</summary>
    Matrix4x4? ViewToCome { get; }
}
