namespace Engine;

/// <summary>One clip on one object's tree: which of its movements moves which number.</summary>
internal sealed class Grip
{
    public List<Slot> Slots { get; } = [];

    public List<(Movement Movement, int Place)> Movements { get; } = [];

    public List<(Moments Moments, WordSlot Slot, object?[] Words)> Words { get; } = [];
}
