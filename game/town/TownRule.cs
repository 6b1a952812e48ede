using Modules.Builder;

namespace Kvor.Town;

/// <summary>What is for sale in the town has a plot there, and nobody can be locked in: one of its looks is always paid in stars.</summary>
internal sealed class TownRule : ContentRule
{
    public override IEnumerable<string> FindFaults()
    {
        // Whatever does not load has been told already.
        if (Assets.Load<BuilderData>() is not { } data || Assets.Load<SceneObject>("Prefabs/Town/World") is not { } town)
            yield break;
        var plots = new List<ItemGroup>();
        town.GetBelow(plots, evenInactive: true);
        foreach (string twice in data.GetAllItemIds().GroupBy(static id => id).Where(static same => same.Count() > 1).Select(static same => same.Key))
            yield return $"{nameof(BuilderData)} has '{twice}' more than once.";
        foreach (var item in data.ItemsUnlockOrder)
        {
            if (!Array.Exists(item.Variants, static look => look.UnlockType == ItemUnlockType.Hammers))
                yield return $"{nameof(BuilderData)}: no look of '{item.Id}' is paid in stars, and its panel cannot be declined.";
            var looks = item.Variants.Select(static look => look.VariantId).ToList();
            if (looks.Distinct().Count() < looks.Count)
                yield return $"{nameof(BuilderData)}: '{item.Id}' has a look more than once.";
            if (plots.FindAll(plot => plot.ItemId == item.Id) is not [var plot])
                yield return $"The town has no plot for '{item.Id}', or more than one.";
            else if (looks.Except(plot.VariantIds).FirstOrDefault() is { } missing)
                yield return $"{plot} does not have the look '{missing}'.";
        }
    }
}
