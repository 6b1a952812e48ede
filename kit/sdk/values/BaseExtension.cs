namespace Modules.General;

public static class BaseExtension
{
    /// <summary>All values that the enumeration declares, the smallest first; negative ones come last.</summary>
    public static IEnumerable<T> GetEnumValues<T>()
        where T : struct, Enum => Enum.GetValues<T>();

    /// <summary>"1.2", "1.2.3" or "1.2.3.4"; anything else fails.</summary>
    public static Version ToVersion(this string v) => Version.Parse(v);
}
