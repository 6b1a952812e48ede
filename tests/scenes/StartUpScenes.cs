using Modules.Corvex.Ioc;
using Modules.General;

namespace Scenes;

/// <summary>Services of the kit, as they start one after the other.</summary>
public sealed class StartUpScenes : SceneBook
{
    private readonly StartUpBoard board = new();

    /// <summary>Three services start, and each says a word when it is ready.</summary>
    public IEnumerable<SceneStep> StartUp()
    {
        board.Show(typeof(TemplateExampleService), typeof(PatientExampleService), typeof(QuickExampleService));
        var said = new List<string>();
        Log.Written += line => said.Add(line.Text);
        yield return Do("start the queue", static () => Assets.Load<InitializationQueueExample>("Scenes/Parts/StartUpExample")!.Copy());
        yield return Until("the patient one starts, and nobody finds it yet", () => board.StateOf<PatientExampleService>() == "starts");
        yield return Check("only the quick one is found", () => Services.GetService<PatientExampleService>() is null && board.Found.Count == 1);
        yield return Until("all are found", () => board.Found.Count == 3);
        string[] order = [nameof(QuickExampleService), nameof(PatientExampleService), nameof(TemplateExampleService)];
        yield return Check("in the order of their numbers", () => board.Found.SequenceEqual(order));
        string[] words = ["I was ready at once.", "I needed 0.8 s.", "I came out of a template."];
        yield return Until("each has spoken", () => said.TakeLast(3).SequenceEqual(words));
    }

    /// <summary>One service warns, and the start goes on. One fails, and it is over.</summary>
    public IEnumerable<SceneStep> StartUpWithTrouble()
    {
        board.Show(typeof(Worried), typeof(Broken), typeof(Unlucky));
        bool isComplete = false;
        yield return Do("start the queue", () =>
            InitializationQueue
                .Instance.AddService<Worried>()
                .AddService<Broken>()
                .AddService<Unlucky>()
                .SetOnError(board.Complain)
                .SetOnComplete(() => isComplete = true)
                .Apply()
        );
        yield return Until("the worried one warns, and is found all the same", () => board.Found.SequenceEqual([nameof(Worried)]));
        yield return Until("the broken one fails", () => board.StateOf<Broken>() == "Failed");
        yield return Watch("nothing comes after it", 1);
        yield return Check("the last one still waits", () => board.StateOf<Unlucky>() == "waits" && board.Found.Count == 1 && !isComplete);
    }

    /// <summary>Needs half a second for its bad news.</summary>
    private abstract class Troubled(InitializationStatus status) : IInitializableService
    {
        public void InitializeService(IServiceContainer container, Action onComplete, Action<IInitializableService, InitializationStatus> onError) =>
            Scheduler.Instance.CallMethodWithDelay(this, () => onError(this, status), 0.5f);
    }

    [InitQueueService(1, typeof(Worried))]
    private sealed class Worried() : Troubled(InitializationStatus.Warning);

    [InitQueueService(2, typeof(Broken))]
    private sealed class Broken() : Troubled(InitializationStatus.Failed);

    [InitQueueService(3, typeof(Unlucky))]
    private sealed class Unlucky;
}
