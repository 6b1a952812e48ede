using Modules.General;

namespace Modules.Firebase;

/// <summary>What went wrong, and what was known then.</summary>
public interface IFirebaseCrashlytics : IFirebaseModule
{
    void SetUserMetadata(string dataKey, string dataValue);

    void SetUserId(string userId);

    void LogException(Exception exception);
}

public sealed class FirebaseCrashlyticsImplementation : IFirebaseCrashlytics
{
    public void SetUserMetadata(string dataKey, string dataValue)
    {
        FirebaseManager.Sdk.SetCrashKey(dataKey, dataValue);
        CrashReport.SetMetadata(dataKey, dataValue);
    }

    public void SetUserId(string userId) => FirebaseManager.Sdk.SetCrashUserId(userId);

    public void LogException(Exception exception) => FirebaseManager.Sdk.RecordException(exception);
}
