namespace Quellan.Pipes;

/// <summary>The mouth that pours when all outlets of a segment have what they want.</summary>
public sealed class ShowerConnector : PipeConnector;
