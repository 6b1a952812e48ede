using System.Diagnostics.CodeAnalysis;

namespace Modules.General;

public static class ObjectExtension
{
    /// <summary>True also for things of the engine that were destroyed.</summary>
    public static bool IsNull([NotNullWhen(false)] this object? obj) => !obj.Exists();
}
