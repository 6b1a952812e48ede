using Modules.General;

namespace Modules.UiKit;

/// <summary>Counts how often the game was started, and is over at once.</summary>
public sealed class RunsCounterState : SequencerState
{
    public const string RUNS_KEY = "app.runs";

    public IDataStateService data = null!;

    public int Runs => data.Get(RUNS_KEY, 0);

    public override void OnEnter()
    {
        data.Set(RUNS_KEY, Runs + 1);
        CloseState();
    }
}
