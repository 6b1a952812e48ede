using Quellan.Data;

/// <summary>Adds up what the carts of a level have brought, in coins of the player.</summary>
public sealed class CartsProgressCounter
{
    public int LevelProgress { get; private set; }

    /// <param name="percent">How full a cart is, from 0 to 1.</param>
    public static int GetWorth(float percent) => (int)MathF.Round(DataHub.Instance.DungeonData.PerCartReward * Math.Min(percent, 1));

    public void ApplyCartProgress(float percent) => LevelProgress += GetWorth(percent);
}
