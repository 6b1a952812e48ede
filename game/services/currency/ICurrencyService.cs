namespace Kvor.Services;

/// <summary>What the player can pay with.</summary>
public interface ICurrencyService
{
    int GetMoney();

    void EarnMoney(int amount);

    /// <exception cref="ArgumentOutOfRangeException">There is less than that. Nothing changes.</exception>
    void SpendMoney(int amount);

    int GetStars();

    void EarnStars(int amount);

    /// <inheritdoc cref="SpendMoney"/>
    void SpendStars(int amount);

    int GetKeys();

    void EarnKeys(int amount);

    /// <inheritdoc cref="SpendMoney"/>
    void SpendKeys(int amount);

    int GetHammers();

    void EarnHammers(int amount);

    /// <inheritdoc cref="SpendMoney"/>
    void SpendHammers(int amount);
}
