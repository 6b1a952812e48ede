using Modules.Corvex.Ioc;

namespace Modules.General;

/// <summary>Has started as soon as it is made.</summary>
[InitQueueService(1, typeof(QuickExampleService))]
public sealed class QuickExampleService
{
    public string Test() => "I was ready at once.";
}

/// <summary>Takes its time; the next ones wait for it.</summary>
[InitQueueService(2, typeof(PatientExampleService))]
public sealed class PatientExampleService : IInitializableService
{
    private const float Seconds = 0.8f;

    public void InitializeService(IServiceContainer container, Action onComplete, Action<IInitializableService, InitializationStatus> onError) =>
        Scheduler.Instance.CallMethodWithDelay(this, onComplete, Seconds);

    public string Test() => $"I needed {Seconds} s.";
}

/// <summary>A component of a template, which brings its values along.</summary>
[InitQueueService(3, typeof(TemplateExampleService))]
public sealed class TemplateExampleService : Component
{
    [Authored] private string text = "";

    public string Test() => text;
}
