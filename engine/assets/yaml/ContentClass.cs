using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A class whose objects stand in content files.</summary>
internal sealed class ContentClass
{
    private const string RecipeEnding = "Recipe";
    private const BindingFlags Hidden = BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly ConcurrentDictionary<Type, ContentClass> known = new();

    /// <summary>Null where the class must be written.</summary>
    private static readonly ConcurrentDictionary<Type, ContentClass?> untagged = new();

    private readonly Type type;

    private ContentClass(Type type)
    {
        this.type = type;
        if (HasForm(type))
            ReadForm = typeof(ContentClass).GetMethod(nameof(Read), Hidden)!.MakeGenericMethod(type).CreateDelegate<Func<ContentValue, object>>();
    }

    /// <summary>Where the class has a written form of its own.</summary>
    public Func<ContentValue, object>? ReadForm { get; }

    /// <summary>The class that is written before the value (<c>!CoinsReward</c>), or else the one that the field asks for.</summary>
    public static ContentClass For(ContentNode node, Type wanted)
    {
        if (node.Tag is null && untagged.GetOrAdd(wanted, static type => SpeaksForItself(type) ? new ContentClass(type) : null) is { } itself)
            return itself;
        string name = node.Tag ?? wanted.Name;
        var found = Candidates(name, wanted).Distinct().ToList();
        return found.Count switch
        {
            1 => known.GetOrAdd(found[0], static type => new ContentClass(type)),
            0 when node.Tag is null => throw new ContentFault(node, $"Say which {wanted.Name} it is: '!ClassName' before its values.{Choice("", wanted)}"),
            0 => throw new ContentFault(node, $"There is no {wanted.Name} of the class '{name}'.{Choice(name, wanted)}"),
            _ => throw new ContentFault(node, $"'{name}' is the name of several classes. Write one of: {ContentTypes.FullNames(found)}."),
        };
    }

    public object New()
    {
        bool isSimple = type.IsValueType || type.GetConstructor(Hidden & ~BindingFlags.Static, []) is not null;
        if (typeof(Component).IsAssignableFrom(type) || !isSimple && typeof(EngineObject).IsAssignableFrom(type))
            throw new FormatException($"A {type.Name} is not written here but named: by its path, or as a part of this template.");
        if (isSimple)
            return Activator.CreateInstance(type, nonPublic: true)!;
        // A record's own parameters are authored values, too: they are filled in later, like all others.
        var constructor = type.GetConstructors(Hidden & ~BindingFlags.Static).MaxBy(static one => one.GetParameters().Length)!;
        return constructor.Invoke([.. constructor.GetParameters().Select(DefaultOf)]);
    }

    private static bool SpeaksForItself(Type type) => HasForm(type) || (!type.IsAbstract && RecipeFor(type) is null);

    /// <summary>An abstract class may have one, too: its form then tells which class comes out.</summary>
    private static bool HasForm(Type type) => type.GetInterfaces().Contains(typeof(IContentForm<>).MakeGenericType(type));

    private static object? DefaultOf(ParameterInfo parameter) =>
        parameter.HasDefaultValue && parameter.DefaultValue is { } value ? value
        : parameter.ParameterType.IsValueType ? RuntimeHelpers.GetUninitializedObject(parameter.ParameterType)
        : null;

    private static object Read<T>(ContentValue value)
        where T : IContentForm<T> => T.Read(value)!;

    private static IEnumerable<Type> Candidates(string name, Type wanted) =>
        ContentTypes.Find(name, wanted)
            .Where(static type => !type.IsAbstract)
            .Concat(ContentTypes.Find(name, typeof(IRecipe)).Concat(ContentTypes.Find(name + RecipeEnding, typeof(IRecipe))).Where(type => Makes(type, wanted)));

    private static Type? RecipeFor(Type wanted) =>
        typeof(EngineObject).IsAssignableFrom(wanted) ? ContentTypes.Find(wanted.Name + RecipeEnding, typeof(IRecipe)).FirstOrDefault(type => Makes(type, wanted)) : null;

    private static bool Makes(Type recipe, Type wanted)
    {
        for (var at = recipe; at is not null; at = at.BaseType)
            if (at.IsGenericType && at.GetGenericTypeDefinition() == typeof(Recipe<>))
                return !recipe.IsAbstract && wanted.IsAssignableFrom(at.GetGenericArguments()[0]);
        return false;
    }

    private static string Choice(string name, Type wanted) =>
        Similar.Hint(name, ContentTypes.Below(wanted).Concat(ContentTypes.Below(typeof(IRecipe)).Where(type => Makes(type, wanted))).Select(static type => type.Name));
}
