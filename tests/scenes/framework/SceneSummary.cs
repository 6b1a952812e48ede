namespace Scenes;

/// <summary>A line in the list of scenes.</summary>
/// <param name="Book">What its <see cref="SceneBook"/> is about.</param>
/// <param name="Text">What one sees. Either is "" where nobody has written it.</param>
public sealed record SceneSummary(string Name, string Book, string Text);

/// <summary>No line of that list is without its words.</summary>
internal sealed class SceneSummariesRule : ContentRule
{
    public override IEnumerable<string> FindFaults() =>
        SceneCatalog.Summaries
            .Where(static scene => scene is { Text: "" } or { Book: "" })
            .Select(static scene => $"The scene '{scene.Name}' does not tell what one sees: its method and its class in tests/scenes need a summary.");
}
