using System.Globalization;
using System.Reflection;

namespace Modules.General;

/// <summary>A text that is chosen from a list: one that is written down, the constants of a class, or what a method of it answers.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumAttribute : Attribute
{
    private readonly Type? listSourceClass;
    private readonly string? listSourceMethod;
    private string?[]? listForEnum;

    public EnumAttribute(params string[] options) => listForEnum = options.Length > 0 ? [.. options] : null;

    public EnumAttribute(object[] options) => listForEnum = options.Length > 0 ? Texts(options) : null;

    public EnumAttribute(Type listSourceClass, string? listSourceMethod = null)
    {
        this.listSourceClass = listSourceClass;
        this.listSourceMethod = listSourceMethod;
    }

    /// <summary>A class is asked anew each time.</summary>
    public IReadOnlyList<string?>? ListForEnum => listSourceClass is null ? listForEnum : listForEnum = Ask(listSourceClass);

    private string?[] Ask(Type source)
    {
        const BindingFlags Shared = BindingFlags.Public | BindingFlags.Static;
        if (!listSourceMethod.IsNullOrEmpty())
            return Texts((object?[]?)source.GetMethod(listSourceMethod, Shared, [])?.Invoke(null, null) ?? []);
        var constants = source.GetFields(Shared).Where(static field => field.IsLiteral);
        return Texts([.. constants.Select(static field => field.GetRawConstantValue())]);
    }

    private static string?[] Texts(object?[] options) =>
        Array.ConvertAll(options, static option => option is null ? null : Convert.ToString(option, CultureInfo.InvariantCulture));
}
