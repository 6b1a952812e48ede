namespace Kvor.Services;

/// <summary>Keeps every balance in the player's preferences, and tells the statistics of the kit about money and keys.</summary>
public sealed class CurrencyServiceImpl(IPrefsService prefsService, IGameEventService gameEventService) : ICurrencyService
{
    private readonly CurrencyData moneyData = new(PrefsKeys.MoneyAmount, new DummyIntCipher());
    private readonly CurrencyData starsData = new(PrefsKeys.StarsAmount, new DummyIntCipher());
    private readonly CurrencyData keysData = new(PrefsKeys.KeysAmount, new DummyIntCipher());
    private readonly CurrencyData hammersData = new(PrefsKeys.HammersAmount, new DummyIntCipher());

    public int GetMoney() => Get(moneyData);

    public void EarnMoney(int amount) => ChangeMoney(Earn, amount);

    public void SpendMoney(int amount) => ChangeMoney(Spend, amount);

    public int GetStars() => Get(starsData);

    public void EarnStars(int amount) => Earn(starsData, amount);

    public void SpendStars(int amount) => Spend(starsData, amount);

    public int GetKeys() => Get(keysData);

    public void EarnKeys(int amount)
    {
        Earn(keysData, amount);
        MirrorKeys();
    }

    public void SpendKeys(int amount)
    {
        Spend(keysData, amount);
        MirrorKeys();
    }

    public int GetHammers() => Get(hammersData);

    public void EarnHammers(int amount) => Earn(hammersData, amount);

    public void SpendHammers(int amount) => Spend(hammersData, amount);

    private int Get(CurrencyData currency) =>
        currency.Cipher.Decrypt(prefsService.GetInt(currency.PrefsKey, currency.DefaultValueEncrypted));

    private void Earn(CurrencyData currency, int amount) => Set(currency, (long)Get(currency) + amount);

    private void Spend(CurrencyData currency, int amount)
    {
        int balance = Get(currency);
        if (balance < amount)
            throw new ArgumentOutOfRangeException(nameof(amount), amount, $"There is only {balance} of '{currency.PrefsKey}'.");
        Set(currency, (long)balance - amount);
    }

    /// <summary>A balance stops where its number ends: one coin more must not turn a fortune into a debt.</summary>
    private void Set(CurrencyData currency, long amount)
    {
        prefsService.SetInt(currency.PrefsKey, currency.Cipher.Encrypt((int)Math.Clamp(amount, int.MinValue, int.MaxValue)));
        prefsService.SaveSoon();
    }

    private void ChangeMoney(Action<CurrencyData, int> change, int amount)
    {
        int old = GetMoney();
        change(moneyData, amount);
        int now = GetMoney();
        gameEventService.CurrencyEvents.ChangeMoney(now, old);
        if (KitServices.StatisticsManager is { } statistics)
            statistics.SoftCurrency = now;
    }

    private void MirrorKeys()
    {
        if (KitServices.StatisticsManager is { } statistics)
            statistics.CurrentKeysCount = GetKeys();
    }

    private sealed record CurrencyData(string PrefsKey, IIntCipher Cipher)
    {
        public int DefaultValueEncrypted { get; } = Cipher.Encrypt(0);
    }
}
