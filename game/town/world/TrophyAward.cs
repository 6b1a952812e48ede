using Kvor.Services;
using Modules.Builder;

namespace Kvor.Town;

/// <summary>A place whose buildings bring a trophy: bronze with the first of these, and a better one with each of the others.</summary>
public sealed class TrophyAward : Component
{
    [Service] private ITrophiesService lobby;

    [Authored] private TrophyType trophy;

    /// <summary>What has to be built for it, in any order.</summary>
    [Authored] private string[] broughtBy = [];

    private static IBuilderService Builder => BuilderService.Service!;

    protected override void Enabled() => Builder.Events.ItemUnlocked += Count;

    protected override void Disabled() => Builder.Events.ItemUnlocked -= Count;

    private void Count(BuilderEvents.ItemUnlockInfo info)
    {
        if (!broughtBy.Contains(info.itemId))
            return;
        string type = $"{trophy}";
        int earned = broughtBy.Count(static itemId => Builder.UnlockService.GetUnlockedVariantId(itemId) is not null);
        while (Builder.TrophiesService.GetLevelTrophy(type) < Math.Min(earned, Builder.TrophiesService.GetMaxLevel(type)))
            Builder.TrophiesService.IncrementLevelTrophy(type);
        // A copy stands in the workshop between the levels.
        while (lobby.GetLevelTrophy(trophy) < earned)
            lobby.IncrementLevelTrophy(trophy);
        lobby.EqualizeLevelTrophy(trophy);
    }
}
