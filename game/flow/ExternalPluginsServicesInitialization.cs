using Kvor.Services;
using Modules.General;
using Modules.Sound;
using Modules.UiKit;

/// <summary>
/// The one place where the kit's services are chosen. The queue makes all of them in the order in which they are added,
/// and then starts them by the numbers that they declare; these stand behind each line.
/// </summary>
public sealed class ExternalPluginsServicesInitialization : Component
{
    [Authored] private SceneObject uiManagerTemplate;
    [Authored] private SceneObject soundManagerTemplate;
    [Authored] private CustomContentDatabase contentDatabaseTemplate;
    [Authored] private CustomRewardsPool rewardsPoolTemplate;

    public void Initialize(Action onComplete) =>
        InitializationQueue
            .Instance.AddService<UiManager>(uiManagerTemplate)                  // 23
            .AddService<SoundManager>(soundManagerTemplate)                     // 21
            .AddService<CustomContentDatabase>(contentDatabaseTemplate)         // 690
            .AddService<CustomRewardsPool>(rewardsPoolTemplate)                 // 700
            .SetOnComplete(onComplete)
            .SetOnError(InitializationQueue_OnError)
            .Apply();

    private void InitializationQueue_OnError(object service, InitializationStatus status) =>
        CustomDebug.Log($"[InitializationQueue] error: {service.GetType().Name}");
}
