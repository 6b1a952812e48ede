namespace Engine.Synthesis;

/// <summary>A place in the band.</summary>
internal sealed class Player
{
    /// <summary>An instrument of the book.</summary>
    public required string Play { get; init; }

    public double Level { get; init; }

    /// <summary>-1 is left, 1 right.</summary>
    public double Pan { get; init; }

    /// <summary>Level of the room's answer in decibels.</summary>
    public double Room { get; init; } = -14;

    /// <summary>Lowest note for whatever is written as tones of the chord.</summary>
    public string From { get; init; } = "C4";

    public int Lowest => Pitch.Read(From);
}
