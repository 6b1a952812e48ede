namespace Quellan.Game;

/// <summary>A stage in the row above a level.</summary>
public sealed class StageDot : Component
{
    [Authored]
    private SceneObject done;

    [Authored]
    private SceneObject running;

    /// <summary>The bar that joins it to the stage before.</summary>
    [Authored]
    private SceneObject bar;

    public bool IsFirst
    {
        set => bar.IsActive = !value;
    }

    public void Show(bool isDone, bool isRunning)
    {
        if (isDone && !done.IsActive)
            done.Transform.PopUp();
        done.IsActive = isDone;
        running.IsActive = isRunning;
    }
}
