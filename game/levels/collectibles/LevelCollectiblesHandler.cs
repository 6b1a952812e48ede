using Kvor.Services;
using Modules.General;
using Quellan.Data;
using static Quellan.Level.LevelCollectible;

namespace Quellan.Level;

/// <summary>Counts what is collected in a segment. It counts for the level once the segment is won, and is paid once the level is.</summary>
public sealed class LevelCollectiblesHandler
{
    /// <summary>As many as a chest room takes.</summary>
    private const int MostKeys = 3;

    private static readonly int[] collectedOnLevel = new int[Enum.GetValues<CollectibleType>().Length];

    private readonly IGameEventService events;
    private readonly ISoundsService sounds;
    private readonly ICurrencyService currency;
    private readonly int[] collectedOnSegment = new int[collectedOnLevel.Length];
    private readonly List<LevelCollectible> items = [];

    static LevelCollectiblesHandler() =>
        Runtime.AlsoReset(static () =>
        {
            CollectedCoins = 0;
            Array.Clear(collectedOnLevel);
        });

    /// <param name="levelObject">The root of the segment.</param>
    public LevelCollectiblesHandler(SceneObject levelObject, IGameEventService events, ISoundsService sounds, ICurrencyService currency)
    {
        (this.events, this.sounds, this.currency) = (events, sounds, currency);
        levelObject.GetBelow(items, evenInactive: true);
        OnCollect += LevelCoin_OnCollect;
        events.LevelEvents.LevelFinished += LevelEvents_OnLevelFinished;
    }

    /// <summary>What the coins of the last won level were worth.</summary>
    public static int CollectedCoins { get; private set; }

    /// <summary>Each a note higher than the one before.</summary>
    public static List<string> CoinSounds { get; } = ["coin01", "coin02", "coin03", "coin04", "coin05", "coin06"];

    public List<LevelCollectible> GetCollectiblesByType(CollectibleType type) => items.FindAll(item => item.ItemType == type);

    public bool HasHiddenItems() => items.Exists(static item => item.Hidden);

    /// <summary>The segment was won.</summary>
    public void Stash()
    {
        for (int type = 0; type < collectedOnSegment.Length; type++)
            collectedOnLevel[type] += collectedOnSegment[type];
        Array.Clear(collectedOnSegment);
    }

    /// <summary>All is lost, that of earlier segments too.</summary>
    public void ResetCounts()
    {
        Array.Clear(collectedOnLevel);
        Array.Clear(collectedOnSegment);
        events.LevelEvents.ResetCollected();
    }

    /// <summary>The segment begins anew.</summary>
    public void ResetCollectibles()
    {
        foreach (var item in items)
            item.ResetState(1);
        Array.Clear(collectedOnSegment);
    }

    public void Dispose()
    {
        OnCollect -= LevelCoin_OnCollect;
        events.LevelEvents.LevelFinished -= LevelEvents_OnLevelFinished;
    }

    private void LevelCoin_OnCollect(LevelCollectible item)
    {
        int count = ++collectedOnSegment[(int)item.ItemType];
        if (item.ItemType == CollectibleType.Key)
            events.KeyEvents.CollectKey();
        else
            sounds.Play(CoinSounds[Math.Min(count, CoinSounds.Count) - 1]);
    }

    private void LevelEvents_OnLevelFinished(CommonEvents.LevelResult levelResult)
    {
        if (levelResult == CommonEvents.LevelResult.Complete)
        {
            Stash();
            Pay();
        }
        ResetCounts();
    }

    private void Pay()
    {
        CollectedCoins = collectedOnLevel[(int)CollectibleType.Coin] * DataHub.Instance.Levels.SettingsMoney.coinMoneyReward;
        currency.EarnMoney(CollectedCoins);
        currency.EarnKeys(Math.Clamp(collectedOnLevel[(int)CollectibleType.Key], 0, Math.Max(0, MostKeys - currency.GetKeys())));
    }
}
