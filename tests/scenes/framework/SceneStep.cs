namespace Scenes;

/// <summary>One named moment of a scene: something done, or something waited for.</summary>
/// <param name="Seconds">How long it may take at most; for a pause, how long it lasts.</param>
public sealed record SceneStep(string Name, Action? Act = null, Func<bool>? Until = null, float Seconds = 0);
