namespace Modules.UiKit;

/// <summary>A thing to collect. Its pictures are loaded when somebody asks for them.</summary>
public interface IContentItem
{
    string Id { get; }

    string DisplayName { get; }

    /// <summary>The gallery lists it only once the player has it.</summary>
    bool IsPremium { get; }

    Sprite? GetIcon();

    Sprite? GetInactiveIcon();

    SceneObject? GetPreviewObject();
}
