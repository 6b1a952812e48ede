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

    /// <summary>From its middle to where it begins to be empty: whoever stands outermost is whole.</summary>
    private const float HalfRoom = 9.6f;

    /// <summary>The last cart stops further out, with the robber in it.</summary>
    private const float HalfDungeon = 11.2f;

    public static void CloseIn(LevelSegmentBase segment, LevelEvents events)
    {
        var room = segment.GetBelow<RoomMarker>();
        if (room is not null && !segment.CanApplyPlumberZoom)
        {
            events.PlayCompleteSegmentAnimation(room.Transform.Position + roomMiddle, room.OrthoSize);
            return;
        }
        var plumber = segment.PlumberTransform.Position;
        if (room is not null)
        {
            var (middle, most) = (room.Transform.Position.X, MostAside(segment));
            plumber.X = Math.Clamp(plumber.X, middle - most, middle + most);
        }
        events.PlayCompleteSegmentAnimation(plumber + plumberMiddle, PlumberOrthoSize);
    }

    /// <summary>So far the picture may leave the room's middle. Beyond that it would lose the others in the room.</summary>
    private static float MostAside(LevelSegmentBase segment) =>
        Math.Max(0, (segment is LevelSegmentDungeon ? HalfDungeon : HalfRoom) - PlumberOrthoSize * Screen.Seen.Width / Screen.Height);
}
