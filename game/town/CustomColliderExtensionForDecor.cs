namespace Kvor.Town;

/// <summary>Marks each piece of decoration in the town.</summary>
public sealed class CustomColliderExtensionForDecor : Component;
