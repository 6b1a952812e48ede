using System.Reflection;

namespace Engine;

/// <summary>Puts a new edition of an asset into the old object, so that everybody who holds it holds the new one.</summary>
internal static class Renewal
{
    private const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private const string VersionField = "<Version>k__BackingField";

    public static void Become(this EngineObject asset, EngineObject edition)
    {
        for (var type = asset.GetType(); type is not null && type != typeof(object); type = type.BaseType)
            foreach (var field in type.GetFields(OwnFields))
                Take(field, asset, edition);
    }

    private static void Take(FieldInfo field, EngineObject asset, EngineObject edition)
    {
        // Whoever draws an asset compares its version with the one he knows: it must grow, not begin anew.
        if (field.Name == VersionField)
            field.SetValue(asset, (int)field.GetValue(asset)! + 1);
        else if (field.GetValue(asset) is PropertySet values)
            values.Become((PropertySet)field.GetValue(edition)!);
        else
            field.SetValue(asset, field.GetValue(edition));
    }
}
