using Modules.General;

namespace Modules.AbTest;

/// <summary>Marks a field whose record a module needs from the tests, also where the game brings none.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RequiredAbData : Attribute;

/// <summary>The records that modules of the kit need, by the names of their classes.</summary>
public sealed class RequiredAbDataStorage : ScriptableSingleton<RequiredAbDataStorage>
{
    [Authored] private List<string> requiredAbDataClasses = [];

    public void AddTestData(Type t)
    {
        if (t.AssemblyQualifiedName is { } name && !requiredAbDataClasses.Exists(one => IsNameOf(t, one)))
            requiredAbDataClasses.Add(name);
    }

    public void RemoveTestData(Type t) => requiredAbDataClasses.RemoveAll(name => IsNameOf(t, name));

    /// <exception cref="TypeLoadException">A name is wrong.</exception>
    public Type[] GetAllTestDataTypes() =>
        [
            .. requiredAbDataClasses.Select(static name =>
                InitializationQueueConfiguration.FindClass(name)
                ?? throw new TypeLoadException($"{FileName} names the record '{name}', but there is no such class.")
            ),
        ];

    /// <summary>Content names classes of the kit without their assembly.</summary>
    private static bool IsNameOf(Type t, string name) => InitializationQueueConfiguration.FindClass(name) == t;
}
