using System.Reflection;

namespace Engine;

/// <summary>Puts a new edition of an asset into the old object, so that everybody who holds it holds the new one.</summary>
internal static class Renewal
{
    private const string VersionField = "<Version>k__BackingField";

    public static void Become(this EngineObject asset, EngineObject edition)
    {
        foreach (var field in ValueCopier.FieldsOf(asset.GetType()))
            Take(field, asset, edition);
    }

    /// <summary>A hold on something outside the game's memory, such as the window's half of a texture. It belongs to one edition of one asset.</summary>
    public static bool IsOutside(FieldInfo field) => field.FieldType == typeof(IDisposable);

    private static void Take(FieldInfo field, EngineObject asset, EngineObject edition)
    {
        object? old = field.GetValue(asset);
        // Whoever draws an asset compares its version with the one he knows: it must grow, not begin anew.
        if (field.Name == VersionField)
            field.SetValue(asset, (int)old! + 1);
        else if (old is PropertySet values)
            values.Become((PropertySet)field.GetValue(edition)!);
        else
            field.SetValue(asset, field.GetValue(edition));
        if (IsOutside(field))
            (old as IDisposable)?.Dispose();
    }
}
