using System.Collections;
using System.Reflection;

namespace Quellan.Data;

/// <summary>
/// None of the game's settings is missing; and what they have for each value of an enumeration, they have for all:
/// otherwise a player finds the one that was forgotten.
/// </summary>
internal sealed class MapsRule : ContentRule
{
    private const BindingFlags Fields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>They name more than anybody has built.</summary>
    private static readonly Type[] partial = [typeof(LevelType), typeof(GroupLevelsType), typeof(LevelSegmentType)];

    public override IEnumerable<string> FindFaults() => GameContent.IsThere ? typeof(DataHub).GetProperties(BindingFlags.Instance | BindingFlags.Public).SelectMany(Check) : [];

    private static IEnumerable<string> Check(PropertyInfo property)
    {
        object? settings;
        try
        {
            settings = property.GetValue(DataHub.Instance);
        }
        catch (TargetInvocationException fault)
        {
            return fault.InnerException is MissingSettings missing ? [missing.Message] : [];
        }
        return settings is Asset asset ? asset.GetType().GetFields(Fields).SelectMany(field => Check(asset, field)) : [];
    }

    private static IEnumerable<string> Check(Asset settings, FieldInfo field)
    {
        if (field.GetValue(settings) is not IDictionary { Count: > 0 } map || field.FieldType.GetGenericArguments() is not [{ IsEnum: true } kind, _] || partial.Contains(kind))
            return [];
        var missing = Enum.GetNames(kind).Where(static name => name != "None").Except(map.Keys.Cast<object>().Select(static key => $"{key}")).ToList();
        return missing.Count == 0 ? [] : [$"{Assets.PlaceOf(settings, field.Name)}: '{field.Name}' has nothing for {string.Join(", ", missing)}."];
    }
}
