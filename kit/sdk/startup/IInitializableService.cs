using Modules.Corvex.Ioc;

namespace Modules.General;

/// <summary>A queued service that needs time to start. It calls exactly one of the two callbacks, exactly once, on the main thread.</summary>
public interface IInitializableService
{
    void InitializeService(IServiceContainer container, Action onComplete, Action<IInitializableService, InitializationStatus> onError);
}
