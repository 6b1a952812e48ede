using System.Collections.Concurrent;
using System.ComponentModel;
using System.Reflection;
using System.Reflection.Emit;

namespace Engine;

/// <summary>A property or field of components that clips set, by the name that content files use.</summary>
internal sealed class Member
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<(Type, string), Member?> known = new();

    private readonly Type owner;
    private readonly MemberInfo info;
    private Delegate? setter;

    private Member(Type owner, MemberInfo info) => (this.owner, this.info) = (owner, info);

    public string Name => info.Name;

    public Type Type => info is PropertyInfo property ? property.PropertyType : ((FieldInfo)info).FieldType;

    public bool IsNumeric =>
        Type == typeof(float) || Type == typeof(int) || Type == typeof(Color) || Type == typeof(Vector2) || Type == typeof(Vector3) || Type == typeof(Vector4);

    /// <summary>"Image.fill", or only "fill": then the first component that has such a value.</summary>
    public static Member? Find(SceneObject thing, string name, out Component? component)
    {
        int dot = name.IndexOf('.');
        string kind = dot < 0 ? "" : name[..dot];
        foreach (var candidate in thing.Components)
        {
            component = candidate;
            if ((dot < 0 || IsKind(candidate.GetType(), kind)) && Find(candidate.GetType(), name[(dot + 1)..]) is { } member)
                return member;
        }
        component = null;
        return null;
    }

    /// <summary>A word of a clip as a value of some type: a text, a switch, a member of an enumeration, an asset by its path.</summary>
    public static object? Parse(Type type, string word)
    {
        if (type == typeof(string))
            return word;
        if (!typeof(EngineObject).IsAssignableFrom(type))
            return TypeDescriptor.GetConverter(type).ConvertFromInvariantString(word);
        return word is "" or "~" ? null : Assets.Load(word, type) ?? throw new FormatException($"there is no {type.Name} '{word}'");
    }

    public Slot MakeSlot(Component component) =>
        Type == typeof(int) ? new CountSlot(component, this)
        : Type == typeof(float) ? new MemberSlot<float>(component, this)
        : Type == typeof(Color) ? new MemberSlot<Color>(component, this)
        : Type == typeof(Vector2) ? new MemberSlot<Vector2>(component, this)
        : Type == typeof(Vector3) ? new MemberSlot<Vector3>(component, this)
        : new MemberSlot<Vector4>(component, this);

    public object? Get(Component component) => info is PropertyInfo property ? property.GetValue(component) : ((FieldInfo)info).GetValue(component);

    public void Set(Component component, object? value)
    {
        if (info is PropertyInfo property)
            property.SetValue(component, value);
        else
            ((FieldInfo)info).SetValue(component, value);
    }

    /// <summary>A setter for every frame: it boxes nothing.</summary>
    public Action<Component, T> Setter<T>() => (Action<Component, T>)(setter ??= WriteSetter<T>());

    private Action<Component, T> WriteSetter<T>()
    {
        var method = new DynamicMethod($"Set{info.Name}", null, [typeof(Component), typeof(T)], owner.Module, skipVisibility: true);
        var code = method.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Castclass, owner);
        code.Emit(OpCodes.Ldarg_1);
        if (info is PropertyInfo { SetMethod: { } set })
            code.Emit(OpCodes.Callvirt, set);
        else
            code.Emit(OpCodes.Stfld, (FieldInfo)info);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<Component, T>>();
    }

    private static bool IsKind(Type? type, string name) => type is not null && (type.Name == name || IsKind(type.BaseType, name));

    private static Member? Find(Type type, string name) =>
        known.GetOrAdd((type, name), static key => Search(key.Item1, key.Item2) is { } info ? new Member(key.Item1, info) : null);

    private static MemberInfo? Search(Type type, string name)
    {
        string upper = char.ToUpperInvariant(name[0]) + name[1..];
        for (var at = type; at is not null && at != typeof(EngineObject); at = at.BaseType)
        {
            // The property first: its setter may have more to do than to store the value.
            if (at.GetProperty(upper, Declared) is { CanRead: true, CanWrite: true } property)
                return property;
            if ((at.GetField(name, Declared) ?? at.GetField(upper, Declared)) is { } field)
                return field;
        }
        return null;
    }
}
