namespace Quellan.Data;

/// <summary>Rules of the game say nothing about other content, such as that of a test.</summary>
internal static class GameContent
{
    public static bool IsThere => Assets.FindFault("Scenes/Game", typeof(SceneObject)) is null;
}
