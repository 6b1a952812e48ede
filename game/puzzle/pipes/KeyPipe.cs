namespace Quellan.Pipes;

/// <summary>Holds a key that liquid washes out.</summary>
public sealed class KeyPipe : Pipe;
