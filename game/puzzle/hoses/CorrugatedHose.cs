namespace Quellan.Pipes;

/// <summary>A hose: a pipe whose free end the player drags.</summary>
public class CorrugatedHose : Pipe;
