namespace Quellan.Pipes;

/// <summary>Makes another liquid of whatever comes in.</summary>
public sealed class ConverterPipe : Pipe;
