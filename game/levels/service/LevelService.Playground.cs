using Kvor.Services;

/// <summary>What those learn who know no levels.</summary>
public sealed partial class LevelService : IPlayground
{
    public event Action<ThemeType>? OnThemeChanged;

    public event Action<float>? OnSegmentFramed;

    public Transform? LevelRoot => ActiveLevel?.Transform;

    public bool IsInSand => ActiveLevel?.SpecialMechanicType == SpecialMechanicsType.Sand;

    public Vector3? LiquidFront => ActiveLevel?.ActiveSegment?.LiquidFront;

    public Matrix4x4? ViewToCome => ActiveLevel?.MvpSegmentMatrix;

    private void ChangeSegmentAction()
    {
        if (ActiveLevel is not { } level)
            return;
        OnThemeChanged?.Raise(level.GetCurrentLevelThemeType());
        if (level.ActiveSegment is { } segment)
            OnSegmentFramed.Raise(segment.CameraOrthosize);
        OnSegmentStart.Raise(level);
    }
}
