using Modules.General;

namespace Modules.UiKit;

/// <summary>Starts the kit's services behind a loader. Where one of them fails, the loader stays.</summary>
public sealed class LoaderState : SequencerState
{
    /// <summary>Without one, that of the state's template alias.</summary>
    public LoaderScreen? loaderTemplate;

    private LoaderScreen? loaderInstance;

    public override void OnEnter()
    {
        loaderTemplate ??= Assets.Load<LoaderScreen>(TemplateAlias!) ?? throw new InvalidOperationException($"There is no loader in content/{TemplateAlias}.yaml.");
        loaderInstance = loaderTemplate.Copy();
        loaderInstance.Show();
        InitializationQueue.Instance
            .SetOnComplete(() =>
            {
                loaderInstance.Hide();
                CloseState();
            })
            .SetOnError(static (service, status) => CustomDebug.LogError($"Initialization failed on {service} with {status}."))
            .Apply(InitializationQueueConfiguration.Instance);
    }
}
