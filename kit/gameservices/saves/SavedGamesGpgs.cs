/*
 * Keeps a game's saved values in one dictionary in memory and exchanges the whole of it, as JSON,
 * with the cloud through a native class. Initialize has to succeed with a signed-in player first;
 * until then setters and getters work on memory alone, and cloud calls return without effect.
 * Answers arrive through two native callbacks, which are posted to the main thread and there
 * update the dictionary, IsLoaded and the events. A refused save leads to a load, which either
 * brings in the cloud's values or, when it brings nothing, leads to another save.
 */
using System.Globalization;
using Modules.Corvex.Java;
using Modules.General.Abstraction.GooglePlayGameServices;
using Newtonsoft.Json.Linq;

namespace Modules.General.GooglePlayGameServices;

/// <inheritdoc cref="ISavedGamesGpgs"/>
/// <remarks>The native side answers on its own thread; all values and events belong to the main one.</remarks>
public sealed class SavedGamesGpgs(ISocialGpgs socialGpgsImplementation) : ISavedGamesGpgs
{
    private const string ClassName = "com.zorllibset.ZorlSocialGPGS.ZorlSavedGamesGPGS";
    private const string InitMethodName = "ZorlSavedGamesGPGSInit";
    private const string SetCallbacksMethodName = "ZorlSavedGamesGPGSSetCallbacks";
    private const string LoadGameProgressMethodName = "ZorlSavedGamesGPGSLoadGameProgress";
    private const string SaveGameProgressMethodName = "ZorlSavedGamesGPGSSaveGameProgress";
    private const string DeleteGameProgressMethodName = "ZorlSavedGamesGPGSDeleteGameProgress";

    /// <summary>Seconds until what could not be saved is tried again.</summary>
    private const float SaveAgainAfter = 10;

    private Dictionary<string, object?> gameProgress = [];
    private bool isInitialized;

    /// <summary>The cloud is asked only because it has refused a save.</summary>
    private bool isAfterFailedSave;

    /// <summary>The cloud was asked where nobody could reach it.</summary>
    private bool isAskedInVain;

    public event Action<bool>? OnProgressLoad;
    public event Action<bool>? OnProgressSaved;

    /// <summary>The part of the native side that is needed here.</summary>
    public interface IAndroidJavaClass
    {
        void CallStatic(string methodName, params object?[] args);
    }

    /// <summary>
    /// Turns true only when an answer brought values. A refused save and the arrival of the next
    /// answer turn it false; asking for a load does not.
    /// </summary>
    public bool IsLoaded { get; private set; }

    public bool IsAuthenticated =>
        isInitialized
        && socialGpgsImplementation.HasPermission(GooglePermission.DriveAppFolder)
        && socialGpgsImplementation.HasPermission(GooglePermission.GamesLite);

    private IAndroidJavaClass AndroidJavaClass => field ??= new ActualAndroidJavaClass(ClassName);

    public void Initialize()
    {
        if (isInitialized)
            return;
        AndroidJavaClass.CallStatic(InitMethodName);
        if (socialGpgsImplementation.localUser is { authenticated: true })
        {
            CustomDebug.Log("SavedGamesGpgs initialized.");
            isInitialized = true;
            // Registered once, since isInitialized now stops further passes. Each answer is
            // posted, because it arrives on a native thread and the handlers touch the dictionary
            // without a lock.
            AndroidJavaClass.CallStatic(
                SetCallbacksMethodName,
                ZorlAndroidJavaCallback.ProxyCallback((bool isSaved) => MainThread.Post(() => OnGameProgressSaved(isSaved)), -1),
                ZorlAndroidJavaCallback.ProxyCallback((string json) => MainThread.Post(() => OnJsonGameProgressLoaded(json)), -1)
            );
            return;
        }
        CustomDebug.Log("Try authenticate for initialize SavedGamesGpgs");
        socialGpgsImplementation.localUser?.Authenticate(
            (bool isSignedIn) =>
            {
                // A refusal leaves the service uninitialized until someone calls Initialize again.
                // After a sign-in the whole method runs once more, so that it can reach the branch
                // above.
                if (isSignedIn)
                    MainThread.Post(Initialize);
            }
        );
    }

    public void SetBool(string key, bool value, bool shouldSaveImmediately) => Set(key, value, shouldSaveImmediately);

    public void SetFloat(string key, float value, bool shouldSaveImmediately) => Set(key, value, shouldSaveImmediately);

    public void SetDouble(string key, double value, bool shouldSaveImmediately) => Set(key, value, shouldSaveImmediately);

    public void SetInt(string key, int value, bool shouldSaveImmediately) => Set(key, value, shouldSaveImmediately);

    public void SetDateTime(string key, DateTime value, bool shouldSaveImmediately) => Set(key, value, shouldSaveImmediately);

    public void SetString(string key, string value, bool shouldSaveImmediately) => Set(key, value, shouldSaveImmediately);

    /// <summary>
    /// Get gives the default for a key that is missing or null, for nested JSON, and for a text
    /// where another type is wanted. Other types are converted: a long 5 read as an int becomes 5,
    /// and a 1 read as a bool becomes true.
    /// </summary>
    public bool GetBool(string key, bool defaultValue) => Get(key, defaultValue);

    public float GetFloat(string key, float defaultValue) => Get(key, defaultValue);

    public double GetDouble(string key, double defaultValue) => Get(key, defaultValue);

    public int GetInt(string key, int defaultValue) => Get(key, defaultValue);

    public DateTime GetDateTime(string key, DateTime defaultValue) => Get(key, defaultValue);

    public string? GetString(string key, string? defaultValue) => Get(key, defaultValue);

    public bool HasKey(string key) => gameProgress.ContainsKey(key);

    public void DeleteKey(string key)
    {
        if (gameProgress.Remove(key))
            Save();
    }

    public void DeleteAll()
    {
        if (gameProgress.Count == 0)
            return;
        gameProgress.Clear();
        Save();
    }

    /// <summary>Without a player who has signed in, the values stay here and wait.</summary>
    public void Save()
    {
        if (!IsAuthenticated)
            return;
        string json = NativeText.Write(gameProgress);
        CustomDebug.Log("Save GameProgress " + json);
        AndroidJavaClass.CallStatic(SaveGameProgressMethodName, json);
    }

    /// <summary>
    /// Without a signed-in player no request goes out and OnProgressLoad is not raised, so a caller
    /// must not wait for it.
    /// </summary>
    public void LoadGameProgress()
    {
        if (!IsAuthenticated)
            return;
        CustomDebug.Log("Load GameProgress");
        // Noted when asking, because the network may be back when the answer comes, and an empty
        // answer would then look like an empty cloud.
        isAskedInVain = !Network.IsReachable;
        AndroidJavaClass.CallStatic(LoadGameProgressMethodName);
    }

    /// <summary>
    /// Only the cloud's copy goes. The dictionary stays, so the next Save writes its values up
    /// again.
    /// </summary>
    public void DeleteGameProgress()
    {
        if (!IsAuthenticated)
            return;
        CustomDebug.Log("Delete GameProgress");
        AndroidJavaClass.CallStatic(DeleteGameProgressMethodName);
    }

    /// <summary>A refused save means that the cloud knows better, or that nobody can reach it.</summary>
    private void OnGameProgressSaved(bool isSaved)
    {
        CustomDebug.Log($"Gpgs: game progress saved {isSaved}");
        // Decides how the next empty answer is read; a save that succeeds clears it.
        isAfterFailedSave = !isSaved;
        if (!isSaved)
        {
            IsLoaded = false;
            LoadGameProgress();
        }
        OnProgressSaved.Raise(isSaved);
    }

    private void OnJsonGameProgressLoaded(string json)
    {
        CustomDebug.Log($"Gpgs: json game progress loaded {json}");
        IsLoaded = false;
        var loaded = NativeText.Read<Dictionary<string, object?>>(json);
        // An empty answer is believed only if the network was there both at the question and at
        // the answer, and no save had been refused. Otherwise the values in memory are kept.
        if (loaded is null && (isAfterFailedSave || isAskedInVain || !Network.IsReachable))
        {
            // The next save would write an emptied game over the one in the cloud.
            if (isAfterFailedSave)
            {
                // Clears a retry that is still waiting, so repeated refusals leave one save
                // pending and not several.
                Scheduler.Instance.UnscheduleAllMethodForTarget(this);
                Scheduler.Instance.CallMethodWithDelay(this, Save, SaveAgainAfter, unscaled: true);
            }
            OnProgressLoad.Raise(false);
            return;
        }
        isAfterFailedSave = false;
        // The cloud's values replace those in memory entirely, so unsaved changes are dropped; an
        // empty answer that is believed leaves an empty dictionary.
        gameProgress = loaded ?? [];
        OnProgressLoad.Raise(loaded is not null);
        IsLoaded = loaded is not null;
    }

    private void Set(string key, object value, bool shouldSaveImmediately)
    {
        gameProgress[key] = value;
        if (shouldSaveImmediately)
            Save();
    }

    /// <summary>Numbers come back from the cloud in other sizes than they went.</summary>
    private T Get<T>(string key, T defaultValue) =>
        gameProgress.GetValueOrDefault(key) switch
        {
            null or JToken => defaultValue,
            T value => value,
            string => defaultValue,
            var other => (T)Convert.ChangeType(other, typeof(T), CultureInfo.InvariantCulture),
        };

    public sealed class ActualAndroidJavaClass : IAndroidJavaClass
    {
        private readonly JavaClass javaClass;

        public ActualAndroidJavaClass(string className)
        {
            NativeHost.Start();
            javaClass = new JavaClass(className);
        }

        public void CallStatic(string methodName, params object?[] args) => javaClass.CallStatic(methodName, args);
    }

    /// <summary>
    /// Swallows each call together with the callbacks passed to it, so no answer and no event
    /// follows.
    /// </summary>
    public sealed class DummyAndroidJavaClass : IAndroidJavaClass
    {
        public void CallStatic(string methodName, params object?[] args) { }
    }
}
