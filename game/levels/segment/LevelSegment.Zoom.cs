using Modules.General;
using Quellan.Pipes;

/// <summary>What the player plays for is shown to him large, once in his life.</summary>
public sealed partial class LevelSegment
{
    private const float TankOrthoSize = 7;

    /// <summary>A room is shown by its lower half, where its people are.</summary>
    private const float RoomCloser = 5;
    private const float RoomMiddle = 4.5f;
    private const float HalfPerson = 3.6f;

    /// <summary>The shape of the screen for which rooms were measured.</summary>
    private const float UsualAspect = 0.5625f;

    /// <summary>What the camera shows before the segment begins, or nothing.</summary>
    public Vector3? ZoomTargetPosition(out float? orthoSize)
    {
        orthoSize = null;
        if (!shouldPreZoomFinalObject)
            return null;
        if (GetBelow<Pump>() is { } tank)
        {
            orthoSize = TankOrthoSize;
            if (IsFirstTime("pump_", tank.Transform.Parent?.Owner ?? tank.Owner))
                return tank.Transform.Position;
        }
        if (GetBelow<RoomMarker>() is not { } room || !IsFirstTime("room_", room.Owner))
            return null;
        float whole = room.OrthoSize;
        float aspect = Screen.Width / (float)Screen.Height;
        float closest = Math.Max((whole - RoomCloser) * 0.75f, ReachOfPeople(room) / aspect);
        orthoSize = Math.Clamp((whole - RoomCloser) * (UsualAspect / aspect), Math.Min(closest, whole), whole);
        return room.Transform.Position + new Vector3(0, RoomMiddle, 0);
    }

    /// <summary>From the middle of the room to whoever stands farthest aside, with an arm that waves: nobody is cut off.</summary>
    private float ReachOfPeople(RoomMarker room)
    {
        float reach = 0;
        foreach (var place in new[] { plumberSpawnPoint, girlSpawnPoint, thirdSpawnPoint })
            if (place.spawnPoint is { } point)
                reach = Math.Max(reach, MathF.Abs(point.Position.X - room.Transform.Position.X) + HalfPerson);
        return reach;
    }

    /// <summary>Things are told apart by the second word of their name: "Tank_Red" is red. Without one, all of them are the same.</summary>
    private static bool IsFirstTime(string kind, SceneObject thing)
    {
        string key = kind + (thing.Name.Split('_') is [_, var word, ..] ? word.ToLowerInvariant() : "");
        if (CustomPrefs.GetBool(key, false))
            return false;
        CustomPrefs.SetBool(key, true);
        return true;
    }
}
