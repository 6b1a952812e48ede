namespace Quellan.Plans;

/// <summary>Where a segment plays: a template of Prefabs/Rooms, or "none".</summary>
public sealed record PlanRoom(string Name) : IContentForm<PlanRoom>
{
    private const string Folder = "Prefabs/Rooms/";
    private const string NoRoom = "none";

    public bool IsRoom => Name != NoRoom;

    public string Template => Folder + (IsRoom ? Name : "Roomless");

    public static PlanRoom Read(ContentValue value)
    {
        var room = new PlanRoom(value.As<string>());
        return !room.IsRoom || Assets.Load<RoomMarker>(room.Template) is not null
            ? room
            : throw value.Fault($"There is no room '{room.Name}'.", room.Name, Assets.NamesIn<RoomMarker>(Folder).Append(NoRoom));
    }
}
