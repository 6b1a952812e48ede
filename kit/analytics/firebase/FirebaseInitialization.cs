using Modules.General;

namespace Modules.Firebase;

/// <summary>The library's own start, before everything else of it.</summary>
public interface IFirebaseInitialization : IFirebaseModule;

public sealed class FirebaseInitializationImplementation : IFirebaseInitialization
{
    internal const string Available = nameof(Available);

    public int InitializationPriority => 100;

    /// <summary>Goes on in any case: without the library, calls to it have no effect.</summary>
    public async Task Initialize(ZorlFirebaseSettings? settings)
    {
        string state = await Answer.To(FirebaseManager.Sdk.CheckAndFixDependencies(), "no answer");
        if (state == Available)
            FirebaseManager.Sdk.IsVerbose = CustomDebug.Enable;
        else
            Log.Error($"Could not resolve all Firebase dependencies: {state}");
    }
}
