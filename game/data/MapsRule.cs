using System.Collections;
using System.Reflection;

namespace Quellan.Data;

/// <summary>What settings have for each value of an enumeration, they must have for all: otherwise a player finds the one that was forgotten.</summary>
internal sealed class MapsRule : ContentRule
{
    private const BindingFlags Fields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>They name more than anybody has built.</summary>
    private static readonly Type[] partial = [typeof(LevelType), typeof(GroupLevelsType), typeof(LevelSegmentType)];

    public override IEnumerable<string> FindFaults() => [];

    public override IEnumerable<string> FindGaps()
    {
        // Content without levels is of no game.
        if (Assets.Load<LevelsData>("Data/Levels/Data_Levels") is null)
            yield break;
        foreach (var property in typeof(DataHub).GetProperties(BindingFlags.Instance | BindingFlags.Public))
        {
            if (Find(property) is not { } settings)
                continue;
            foreach (var field in settings.GetType().GetFields(Fields))
                if (field.GetValue(settings) is IDictionary { Count: > 0 } map && field.FieldType.GetGenericArguments() is [{ IsEnum: true } kind, _] && !partial.Contains(kind))
                    foreach (var value in Enum.GetValues(kind))
                        if (!map.Contains(value) && $"{value}" != "None")
                            yield return $"{settings}.{field.Name}/{value}";
        }
    }

    /// <summary>Nothing where they do not load: that has been told already.</summary>
    private static Asset? Find(PropertyInfo settings)
    {
        try
        {
            return settings.GetValue(DataHub.Instance) as Asset;
        }
        catch (TargetInvocationException)
        {
            return null;
        }
    }
}
