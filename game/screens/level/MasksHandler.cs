namespace Kvor.Gui;

/// <summary>What frames a room when a segment is over.</summary>
public readonly record struct WindowSizeInfo
{
    public Transform? MaskTransform { get; init; }

    public Transform? BackTransform { get; init; }
}

/// <summary>Frames the room of a segment that is over, each size in its own way.</summary>
public sealed class MasksHandler : Component
{
    [Authored] private Dictionary<RoomMarker.RoomType, WindowSizeInfo> masksHandler = [];

    private WindowSizeInfo lastMask;

    public WindowSizeInfo CurrentMaskInfo => lastMask;

    public void SetWindowInfo(RoomMarker.RoomType roomType)
    {
        Show(false);
        lastMask = masksHandler[roomType];
        Show(true);
    }

    private void Show(bool isShown)
    {
        Show(lastMask.MaskTransform, isShown);
        Show(lastMask.BackTransform, isShown);
    }

    /// <summary>As wide as the window: a shade that ended on the wall would be a blot.</summary>
    private static void Show(Transform? shade, bool isShown)
    {
        shade?.Owner.IsActive = isShown;
        shade?.LocalScale = new Vector3(Screen.Seen.Width / Screen.Width, 1, 1);
    }
}
