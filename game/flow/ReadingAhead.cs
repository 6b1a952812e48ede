/// <summary>
/// Reads beside the game what a new player meets next, so that nothing is late when it is first shown.
/// What comes again and again stays: otherwise it would be read anew after each level.
/// </summary>
public sealed class ReadingAhead : Component
{
    /// <summary>In the order in which players meet it.</summary>
    [Authored] private AssetPath<EngineObject>[] things = [];

    private readonly List<EngineObject?> held = [];

    protected override void Started() => this.Run(Read());

    private IEnumerator<Wait> Read()
    {
        foreach (var thing in things)
        {
            var reading = thing.LoadInBackground();
            while (!reading.IsCompleted)
                yield return Wait.Frame;
            held.Add(reading.Result);
        }
    }
}
