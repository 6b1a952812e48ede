namespace Quellan.Plans;

/// <summary>What plans may say and the game cannot do yet. It is told, never silently dropped.</summary>
internal static class PlanGaps
{
    private const string Rooms = "Prefabs/Rooms/";

    /// <summary>Until a room is made, the bathroom stands in for it.</summary>
    public static string RoomOf(SegmentPlan plan) =>
        !plan.HasRoom ? Rooms + "Roomless"
        : Assets.Load<SceneObject>(Rooms + plan.Room) is null ? Rooms + "Bathroom"
        : Rooms + plan.Room;
}
