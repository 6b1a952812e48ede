namespace Modules.Builder;

/// <summary>A kind of decoration in the strip.</summary>
public sealed class DecorCell : Component;
