namespace Modules.General;

/// <summary>Cancels work that belongs to the game.</summary>
public sealed class EngineCancellationTokenSource : CancellationTokenSource;
