namespace Modules.General;

/// <summary>Tells the result of a start that takes time.</summary>
public interface IInitializationResultNotifier
{
    event Action<InitializationStatus>? OnInitialized;
}

/// <summary>A back end of a service, such as an advertising network. Its service starts it together with the others.</summary>
public interface IInitializable
{
    /// <summary>The start is over, on whatever thread it ended.</summary>
    event Action<IInitializable, InitializationStatus>? OnServiceInitialized;

    /// <summary>It starts on a worker thread.</summary>
    bool IsAsyncInitializationEnabled { get; }

    /// <summary>What must happen on the main thread before a start on a worker.</summary>
    void PreInitialize();

    /// <summary>Whether the player agreed to the collection of data.</summary>
    void SetUserConsent(bool isConsentAvailable);

    void Initialize();
}
