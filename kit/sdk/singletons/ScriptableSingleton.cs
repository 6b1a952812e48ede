namespace Modules.General;

/// <summary>Base of settings that are found by their class name; defaults stand in where nothing is authored.</summary>
public abstract class ScriptableSingleton<T> : Asset
    where T : ScriptableSingleton<T>, new()
{
    private static T? cachedInstance;

    static ScriptableSingleton() => Runtime.AlsoReset(static () => cachedInstance = null);

    /// <summary>The class name is the path of the asset.</summary>
    public static string FileName => typeof(T).Name;

    /// <summary>Looks for the asset, but makes no default one.</summary>
    public static bool DoesInstanceExist => Find() is not null;

    public static T Instance
    {
        get
        {
            if (Find() is { } found)
                return found;
            CustomDebug.LogWarning($"No instance of {FileName} found, using default values");
            return cachedInstance = new T { Name = FileName };
        }
    }

    private static T? Find() => cachedInstance = cachedInstance.OrNone() ?? Assets.Load<T>();
}
