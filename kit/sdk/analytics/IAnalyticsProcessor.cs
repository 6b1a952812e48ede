namespace Modules.General;

/// <summary>A back end of the statistics.</summary>
public interface IAnalyticsService : IInitializable, IEventLogger, IUserPropertySetter
{
    bool IsAsyncWorkAvailable { get; }

    void SetDeviceId(string deviceId);
}

/// <summary>The back ends that the game wants. They are registered before the start.</summary>
public interface IAnalyticsManagerSettings
{
    IReadOnlyList<IAnalyticsService> Services { get; set; }
}

/// <summary>Starts the back ends of the statistics and hands everything on to them. It is registered when all of them have started.</summary>
public interface IAnalyticsProcessor
    : IInitializationResultNotifier,
        IEventLogger,
        ITypedEventLogger,
        IUserPropertySetter,
        ITypedUserPropertySetter
{
    void Initialize(IReadOnlyList<IAnalyticsService> analyticsServices);

    /// <summary>A back end that has started, by its class.</summary>
    T? GetService<T>()
        where T : class;
}
