namespace Quellan.Plans;

/// <summary>What plans may say and the game cannot do yet. It is told, never silently dropped.</summary>
public static class PlanGaps
{
    private const string Rooms = "Prefabs/Rooms/";

    /// <summary>One line for each kind: "a bathroom stands in for the Attic: 2 segments".</summary>
    public static IEnumerable<string> Tell(IReadOnlyCollection<SegmentPlan> plans)
    {
        foreach (var room in plans.Where(IsWithoutRoom).GroupBy(static plan => plan.Room))
            yield return $"a bathroom stands in for the {room.Key}: {room.Count()} segments";
    }

    internal static IEnumerable<string> MissingRooms() =>
        PlanFolder
            .Paths.Select(static path => Assets.Load<SegmentPlan>(path))
            .Where(static plan => plan is not null && IsWithoutRoom(plan))
            .Select(static plan => Rooms + plan!.Room)
            .Distinct();

    /// <summary>Until a room is made, the bathroom stands in for it.</summary>
    internal static string RoomOf(SegmentPlan plan) =>
        !plan.HasRoom ? Rooms + "Roomless"
        : IsWithoutRoom(plan) ? Rooms + "Bathroom"
        : Rooms + plan.Room;

    private static bool IsWithoutRoom(SegmentPlan plan) => plan.HasRoom && Assets.Load<SceneObject>(Rooms + plan.Room) is null;
}
