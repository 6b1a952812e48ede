using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// Whatever can be destroyed while others still hold it: scene objects, components, assets.
/// Ask <see cref="Life.Exists"/> before using one that may be gone.
/// </summary>
public abstract class EngineObject
{
    /// <summary>Names are data: suffixes and keys of preferences come from them.</summary>
    public virtual string Name { get; set; } = "";

    /// <summary>True from the moment its last callback has run. Prefer <see cref="Life.Exists"/>, which also takes "none".</summary>
    public bool IsDestroyed { get; private protected set; }

    /// <summary>An asset's end: whoever still holds it sees "none". What takes much memory lets go of it here.</summary>
    private protected virtual void Release() { }

    internal void Retire()
    {
        IsDestroyed = true;
        Release();
    }

    public override string ToString() => $"{GetType().Name} '{Name}'";
}

/// <summary>Whether a thing is still there: neither null nor destroyed. It works on references of any type, interfaces too.</summary>
public static class Life
{
    /// <summary>False for "none" and for whatever was destroyed or unloaded.</summary>
    public static bool Exists([NotNullWhen(true)] this object? thing) => thing is not (null or EngineObject { IsDestroyed: true });

    /// <summary>The thing, or null when it is gone: <c>hose.OrNone()?.Unplug()</c>.</summary>
    public static T? OrNone<T>(this T? thing)
        where T : class => thing.Exists() ? thing : null;
}
