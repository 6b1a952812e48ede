namespace Quellan.Game;

/// <summary>What the player sees first. Meanwhile the game is read; it begins as soon as it can, but nobody has to miss the picture.</summary>
public sealed class Opening : Component
{
    /// <summary>The scene that follows.</summary>
    [Authored]
    private string next;

    /// <summary>A press shortens it.</summary>
    [Authored]
    private float seconds = 2;

    private Task<SceneObject?> reading = null!;
    private double end;

    protected override void Started()
    {
        reading = Assets.LoadInBackground<SceneObject>(next);
        end = Time.UnscaledNow + seconds;
    }

    protected override void Update()
    {
        if (!reading.IsCompleted || Time.UnscaledNow < end && !Pointer.IsHeld)
            return;
        if (reading.Result is not { } scene)
            throw new InvalidOperationException($"The game cannot begin: there is no scene in content/{next}.yaml.");
        IsEnabled = false;
        Owner.Destroy();
        scene.Copy();
    }
}
