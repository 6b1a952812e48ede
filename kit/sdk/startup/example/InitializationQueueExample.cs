namespace Modules.General;

/// <summary>How the start-up queue is used: three services, one of them out of a template, that say something when all have started.</summary>
public sealed class InitializationQueueExample : Component
{
    [Authored] private SceneObject template;

    protected override void Started() =>
        InitializationQueue
            .Instance.AddService<TemplateExampleService>(template)
            .AddService<PatientExampleService>()
            .AddService<QuickExampleService>()
            .SetOnComplete(Print)
            .SetOnError(static (_, _) => CustomDebug.Log("Initialization queue failed!"))
            .Apply();

    private static void Print()
    {
        CustomDebug.Log(Services.GetService<QuickExampleService>()?.Test());
        CustomDebug.Log(Services.GetService<PatientExampleService>()?.Test());
        CustomDebug.Log(Services.GetService<TemplateExampleService>()?.Test());
    }
}
