namespace Scenes;

/// <summary>
/// Scenes that belong together. Each public method that returns steps is one: the window shows its steps as buttons,
/// and the tests play them on a manual clock. What a method does before its first step builds the scene.
/// </summary>
public abstract class SceneBook
{
    /// <summary>Something done by hand: in the window it waits for a click.</summary>
    protected static SceneStep Do(string name, Action act) => new(name, Act: act);

    /// <summary>Goes on as soon as the condition holds; a test fails where it does not within the time.</summary>
    protected static SceneStep Until(string name, Func<bool> condition, float seconds = 3) => new(name, Until: condition, Seconds: seconds);

    /// <summary>Must hold at this very moment.</summary>
    protected static SceneStep Check(string name, Func<bool> condition) => new(name, Until: condition);

    /// <summary>Lets the scene run.</summary>
    protected static SceneStep Watch(string name, float seconds) => new(name, Seconds: seconds);

    /// <summary>One part after the other.</summary>
    protected static IEnumerable<SceneStep> Join(params IEnumerable<SceneStep>[] parts) => parts.SelectMany(static part => part);
}
