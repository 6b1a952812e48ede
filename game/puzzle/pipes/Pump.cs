using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>The storage tank at the end of many segments: it fills, celebrates the right liquid, and breaks on a wrong one.</summary>
public sealed class Pump : Pipe
{
    /// <summary>On which side of the tank its label pops up.</summary>
    public enum Direction
    {
        None = 0,
        Down = 1,
        Up = 2,
        Right = 3,
        Left = 4,
    }

    /// <summary>Fills or empties the tank; with a liquid that it accepts it celebrates.</summary>
    public void SetWaterFlowActivity(bool value, LiquidType liquid) => HasActiveWaterFlow = value;

    /// <summary>The liquid was wrong: the tank bursts and spills it.</summary>
    public void Break() { }
}
