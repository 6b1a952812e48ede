using Modules.Corvex.Ioc;

namespace Modules.General;

/// <inheritdoc cref="IDataStateService"/>
[InitQueueService(-667, typeof(IDataStateService))]
public sealed class DataStateService : IDataStateService, IInitializableService
{
    private static IDataStateService? instance;

    private readonly DataState state = new();

    static DataStateService() => Runtime.AlsoReset(static () => instance = null);

    /// <summary>The registered one. Where there is none yet, one is made and registered.</summary>
    public static IDataStateService Instance => instance ??= Services.GetService<IDataStateService>() ?? Register(new DataStateService());

    public void InitializeService(IServiceContainer container, Action? onComplete, Action<IInitializableService, InitializationStatus>? onError)
    {
        if (container.GetService<IDataStateService>() is null)
            instance = this;
        onComplete?.Invoke();
    }

    public T? Get<T>(string path, T? defaultValue = default)
    {
        if (state.TryGet(path, out T? value))
            return value;
        state.Set(path, StoredState.Read(path, defaultValue));
        // A listener may have put it right.
        return state.Get<T>(path);
    }

    public bool TryGet<T>(string path, out T? value) => state.TryGet(path, out value);

    public void Set<T>(string path, T value, bool writeToPrefs = true)
    {
        // Fails where the types differ, before anything is written.
        state.TryGet<T>(path, out _);
        if (writeToPrefs)
            StoredState.Write(path, value);
        state.Set(path, value);
    }

    public void Remove(string path)
    {
        Preferences.Delete(path);
        state.Remove(path);
    }

    public void AddListener(string valueName, Action<object?, object?> callback) => state.AddListener(valueName, callback);

    public void RemoveListener(string valueName) => state.RemoveListener(valueName);

    /// <summary>The stored values are gone, so the next question reads them anew. Listeners stay.</summary>
    internal static void Forget() => ((instance ?? Services.GetService<IDataStateService>()) as DataStateService)?.state.Clear();

    private static DataStateService Register(DataStateService made)
    {
        Services.CreateServiceSingleton<IDataStateService, DataStateService>(made);
        return made;
    }
}
