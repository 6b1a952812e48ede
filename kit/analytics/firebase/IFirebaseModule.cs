namespace Modules.Firebase;

/// <summary>One facility of the analytics and crash-reporting library, or what stands in for it.</summary>
public interface IFirebaseModule
{
    /// <summary>Higher starts earlier. Those of one priority start side by side.</summary>
    int InitializationPriority => 0;

    Task Initialize(ZorlFirebaseSettings? settings) => Task.CompletedTask;
}
