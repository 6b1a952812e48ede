using Kvor.Services;
using Quellan.Game;

namespace Kvor.Gui;

/// <summary>Where the camera goes when a segment is over.</summary>
internal static class SegmentView
{
    private const float PlumberOrthoSize = 14;

    /// <summary>From feet or floor to the middle of the picture. Words stand above the people, buttons below.</summary>
    private static readonly Vector3 plumberMiddle = new(0, 7, 0);
    private static readonly Vector3 roomMiddle = new(0, 4, 0);

    public static void CloseIn(LevelSegmentBase segment, LevelEvents events)
    {
        if (!segment.CanApplyPlumberZoom && segment.GetBelow<RoomMarker>() is { } room)
            events.PlayCompleteSegmentAnimation(room.Transform.Position + roomMiddle, room.OrthoSize);
        else
            events.PlayCompleteSegmentAnimation(segment.PlumberTransform.Position + plumberMiddle, PlumberOrthoSize);
    }
}
