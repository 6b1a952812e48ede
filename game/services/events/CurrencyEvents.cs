namespace Kvor.Services;

/// <summary>What happens to the player's money.</summary>
public sealed class CurrencyEvents
{
    /// <summary>Raised when the new amount is stored.</summary>
    public event Action<int, int>? MoneyChanged;

    public void ChangeMoney(int newAmount, int oldAmount) => MoneyChanged.Raise(newAmount, oldAmount);
}
