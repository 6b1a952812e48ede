using Modules.General;

namespace Modules.UiKit;

// What lies on the wheel: half of it money, half of it things, which stay until the next free spin.
public partial class RouletteScreen
{
    private const string RewardsJsonKey = "roulette_rewards_json";
    private const string RewardsPoolMetaPrefix = "roulette_";

    /// <summary>The slots before this one hold money.</summary>
    private const int FirstPoolSlot = 4;

    /// <summary>As they lie on the wheel.</summary>
    private readonly List<RouletteRewardContainer> currentRewards = [];

    /// <param name="kept">The things that lie on the wheel already; nothing where all are to be new.</param>
    public static List<RouletteRewardContainer> DrawPrizes(IRouletteSettings settings, List<Reward>? kept)
    {
        var pool = Services.GetRequiredService<IRewardsPool>();
        var slots = new List<RouletteRewardContainer>();
        foreach (var template in settings.RouletteRewardContainers)
        {
            int poolSlot = slots.Count - FirstPoolSlot;
            var thing =
                poolSlot < 0 ? null
                : poolSlot < kept?.Count ? kept[poolSlot]
                : Reward.CreateFromPool($"{RewardsPoolMetaPrefix}{poolSlot}", settings.GetRewardPoolListsSlot(poolSlot), skipReserved: kept is null, shouldReserve: true);
            // When hardly anything is left, the pool may offer what lies on the wheel already.
            if (thing is not null && slots.Exists(slot => slot.reward.Id == thing.Id))
                thing = null;
            slots.Add(
                new RouletteRewardContainer(template.weight)
                {
                    reward = thing ?? settings.GetRewardForSlot(slots.Count),
                    isActive = thing is null || !pool.IsReceived(thing.Id),
                }
            );
        }
        return slots;
    }

    /// <summary>New prizes, and a free spin.</summary>
    protected virtual void RefreshRouletteItems()
    {
        RouletteService.RouletteStartTime = Time.LocalNow;
        RouletteService.ShouldUpdateRewards = false;
        RefreshSpinButtons();
        SetReward(GetRouletteRewards(refresh: true));
        if (settings is { IsRewardOrderReserved: true, GetRewardOrder: { } order })
            RouletteService.SpinsOrder = order(currentRewards.ConvertAll(static slot => slot.reward));
    }

    /// <summary>Lays them out: money and things in turn, and more money further on.</summary>
    protected virtual void SetReward(List<RouletteRewardContainer> rewards)
    {
        var sorted = rewards.OrderBy(static slot => slot.reward.Amount).ToList();
        currentRewards.Clear();
        for (var type = RewardType.Currency; sorted.Count > 0; type = type == RewardType.Currency ? RewardType.Content : RewardType.Currency)
        {
            int next = sorted.FindIndex(slot => slot.reward.Type == type);
            if (next < 0)
                continue;
            currentRewards.Add(sorted[next]);
            sorted.RemoveAt(next);
        }
        for (int i = 0; i < elements.Length; i++)
            elements[i].Initialize(currentRewards[i]);
        SaveRewards();
        RefreshVisual();
    }

    protected virtual void RefreshVisual()
    {
        for (int i = 0; i < elements.Length; i++)
        {
            elements[i].RefreshVisual();
            elements[i].SetBackColor(rouletteData.FindSegmentColor(i));
        }
    }

    private List<RouletteRewardContainer> GetRouletteRewards(bool refresh) => DrawPrizes(settings, refresh ? null : LoadRewards());

    private void SaveRewards() =>
        CustomPrefs.SetObjectValue(
            RewardsJsonKey,
            currentRewards.FindAll(static slot => slot.reward.Type == RewardType.Content).ConvertAll(static slot => new RouletteRewardData(slot.reward.Id, slot.isActive))
        );

    /// <summary>What a later version has put there, and this one does not know, is left out.</summary>
    private static List<Reward> LoadRewards()
    {
        var content = Services.GetRequiredService<IContentDatabase>();
        return
        [
            .. (CustomPrefs.GetObjectValue<List<RouletteRewardData>>(RewardsJsonKey) ?? [])
                .Select(saved => content.Get(saved.id))
                .OfType<IContentItem>()
                .Select(Reward.CreateFromContentItem),
        ];
    }

    /// <summary>A thing on the wheel, as it is stored.</summary>
    public sealed record RouletteRewardData(string id, bool isActive);
}
