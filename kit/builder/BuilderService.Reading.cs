namespace Modules.Builder;

// The town is large, and nobody shall wait for it at its gate.
public partial class BuilderService
{
    private static Task reading = Task.CompletedTask;

    /// <summary>Those parts of the town that are worth a portion of their own.</summary>
    [Authored] private AssetPath<SceneObject>[] readFirst = [];

    /// <summary>Between two levels all is let go that nobody holds: the town would be read again at its gate.</summary>
    private EngineObject?[] held = [];

    static BuilderService() => Runtime.AlsoReset(static () => reading.Wait());

    /// <summary>Reads beside the game what its next visitor sees: the town, and what can be built next.</summary>
    public void Prepare()
    {
        if (!reading.IsCompleted)
            return;
        var wanted = FindWanted();
        reading = Beside.Run(() => held = [.. wanted.TakeWhile(_ => this.Exists()).Select(static part => part.Load())]);
    }

    private void PrepareNext(BuilderEvents.ItemUnlockInfo built)
    {
        if (activeBuilder is not null)
            Prepare();
    }

    private List<AssetPath<SceneObject>> FindWanted()
    {
        var wanted = new List<AssetPath<SceneObject>>();
        if (activeBuilder is null)
        {
            foreach (var item in BuilderData.ItemsUnlockOrder)
                if (UnlockService.GetUnlockedVariantId(item.Id) is { } built)
                    wanted.AddRange(item.Variants.Where(look => look.VariantId == built).Select(static look => look.Model));
            wanted.AddRange(readFirst);
            wanted.Add(new AssetPath<SceneObject>(builderTemplate.Path));
        }
        if (UnlockService.FindNextItemDataToUnlock() is { } next)
            wanted.AddRange(next.Variants.Select(static look => look.Model));
        return wanted;
    }
}
