namespace Kvor.Gui;

/// <summary>A stage in the row above a level: done, running, or to come.</summary>
public sealed class GameStageItem : Component
{
    [Authored] private SceneObject filled;
    [Authored] private SceneObject running;

    /// <summary>The bar that joins it to the stage before.</summary>
    [Authored] private SceneObject bar;
    [Authored] private ParticleEffect? vfx;

    public bool IsFirst
    {
        set => bar.IsActive = !value;
    }

    public void SetFilled(bool isDone, bool isRunning = false)
    {
        bool isNew = isDone && !filled.IsActive;
        filled.IsActive = isDone;
        if (!isNew)
        {
            running.IsActive = isRunning;
            return;
        }
        // The gold dot stays until the tick covers it: else the stage would look lost for a moment.
        filled.Transform.PopUp()
            .Then(() =>
            {
                running.IsActive = isRunning;
                vfx?.Play();
            })
            .Unscaled()
            .EndsWith(this);
    }
}
