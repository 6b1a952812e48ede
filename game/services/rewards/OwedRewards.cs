using Modules.UiKit;

namespace Kvor.Services;

/// <summary>Keeps debts as "number:coins" or "number:skin", with semicolons between them.</summary>
/// <param name="findShop">Asked when the first skin is paid.</param>
public sealed class OwedRewards(IPrefsService prefsService, ICurrencyService currencyService, Func<IShopService> findShop) : IOwedRewards
{
    /// <summary>No number comes twice in a run: a screen that pays late must not take another one's reward.</summary>
    private int lastDebt;

    public int Owe(Reward reward)
    {
        var debts = Read();
        lastDebt = Math.Max(lastDebt, debts.Keys.DefaultIfEmpty().Max()) + 1;
        debts.Add(lastDebt, reward.Type == RewardType.Currency ? $"{reward.Amount}" : reward.Id);
        Write(debts);
        return lastDebt;
    }

    public bool Pay(int debt, Reward? instead = null, bool select = false)
    {
        if (!Read().TryGetValue(debt, out string? owed))
            return false;
        if ((instead ?? Find(owed)) is not { } reward)
        {
            Log.Warning($"The player is owed '{owed}', which this version does not know. It stays noted.");
            return false;
        }
        if (reward.Type == RewardType.Currency)
            currencyService.EarnMoney(reward.Amount);
        else
            findShop().TryGive(reward, select);
        // Only now: what could not be given is still owed. Both reach the disk together, at the end of the frame.
        var debts = Read();
        debts.Remove(debt);
        Write(debts);
        return true;
    }

    public void PayAll()
    {
        foreach (int debt in Read().Keys)
        {
            try
            {
                Pay(debt);
            }
            catch (Exception fault)
            {
                // The game must start whatever is owed.
                Log.Exception(fault);
            }
        }
    }

    private static Reward? Find(string owed)
    {
        if (int.TryParse(owed, out int coins))
            return Reward.CreateCurrencyReward(coins, icon: null);
        return CustomContentDatabase.Service.Get(owed) is { } item ? Reward.CreateFromContentItem(item) : null;
    }

    private SortedDictionary<int, string> Read()
    {
        var debts = new SortedDictionary<int, string>();
        foreach (string entry in prefsService.GetString(PrefsKeys.OwedRewards, "").Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            if (entry.Split(':') is [var number, { Length: > 0 } owed] && int.TryParse(number, out int debt))
                debts[debt] = owed;
            else
                Log.Warning($"'{entry}' in '{PrefsKeys.OwedRewards}' names no reward and is left out.");
        }
        return debts;
    }

    private void Write(SortedDictionary<int, string> debts)
    {
        prefsService.SetString(PrefsKeys.OwedRewards, string.Join(';', debts.Select(static debt => $"{debt.Key}:{debt.Value}")));
        prefsService.SaveSoon();
    }
}
