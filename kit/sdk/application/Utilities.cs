namespace Modules.General;

/// <summary>Kept for code that names it; it has no members.</summary>
public sealed class Utilities;
