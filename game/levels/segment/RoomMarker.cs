/// <summary>Marks the room of a segment, where its joke happens.</summary>
public sealed class RoomMarker : Component
{
    private static readonly Dictionary<RoomType, float> orthoSizes = new()
    {
        [RoomType.None] = 14,
        [RoomType.Small] = 14,
        [RoomType.Big] = 18,
    };

    [Authored] private RoomType roomType;

    public enum RoomType
    {
        None = 0,
        Small = 1,
        Big = 2,
    }

    public RoomType GetRoomType => roomType;

    /// <summary>Half the height of the picture that shows the room whole.</summary>
    public float OrthoSize => orthoSizes[roomType];
}
