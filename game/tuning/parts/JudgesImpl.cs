namespace Kvor.Tuning;

public interface IJudges
{
    /// <summary>False while no item is chosen.</summary>
    bool TryGetSillyItemId(out int itemId);
}

public sealed class JudgesImpl : IJudges
{
    /// <summary>-1 for none.</summary>
    public int CustomSillyItemId { get; set; } = -1;

    public bool TryGetSillyItemId(out int itemId)
    {
        itemId = CustomSillyItemId;
        return itemId >= 0;
    }
}
