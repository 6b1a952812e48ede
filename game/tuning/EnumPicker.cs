using UaMenu.V2;

namespace Kvor.Tuning;

/// <summary>Lists of the developer menu that offer every value of an enumeration, in the order in which it declares them.</summary>
internal static class EnumPicker
{
    /// <param name="isAction">It does something at once. Such a choice is not stored: the next start would do it again.</param>
    public static DropdownModel Make<T>(string id, string label, Func<T, string> name, Action<T> choose, T first = default, bool isAction = false)
        where T : struct, Enum
    {
        var values = Enum.GetValues<T>();
        return new DropdownModel
        {
            id = id,
            Label = label,
            Options = [.. values.Select(name)],
            Value = Array.IndexOf(values, first),
            ShouldBeSerialized = !isAction,
            onIndexChange = index => choose(values[index]),
        };
    }
}
