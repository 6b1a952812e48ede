namespace Modules.Builder;

// The town is large, and nobody shall wait for it at its gate.
public partial class BuilderService
{
    private static Task reading = Task.CompletedTask;

    /// <summary>Those parts of the town that are worth a portion of their own.</summary>
    [Authored]
    private AssetPath<SceneObject>[] readFirst = [];

    /// <summary>Between two levels all is let go that nobody holds: the town would be read again at its gate.</summary>
    private readonly List<EngineObject?> held = [];
    private bool wasRead;

    static BuilderService() => Runtime.AlsoReset(static () => reading.Wait());

    /// <summary>Reads it beside the game, in small portions: whoever needs something else meanwhile waits for one of them at most.</summary>
    public void Prepare()
    {
        if (wasRead)
            return;
        wasRead = true;
        reading = Task.Run(() =>
        {
            foreach (var part in BuilderData.ItemsUnlockOrder.SelectMany(static item => item.Variants).Select(static look => look.Model).Concat(readFirst))
                if (this.Exists())
                    held.Add(part.Load());
            if (this.Exists())
                held.Add(builderTemplate.Load());
        });
    }
}
