using Kvor.Services;

/// <summary>Says where the pipe of a figure is held, and who holds it before the player has chosen somebody. It does nothing by itself.</summary>
public sealed class PipeSkinController : Component
{
    [field: Authored] public Transform CanonRoot { get; }

    [field: Authored] public PlumberSkinType DefaultPlumberSkin { get; } = Skins.StartingPlumberSkin;
}
