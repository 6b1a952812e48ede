namespace Engine.Synthesis;

/// <summary>A figure's voice: its throat and the size of its mouth.</summary>
internal sealed class Speaker
{
    /// <summary>Hertz at rest.</summary>
    public double Pitch { get; init; } = 180;

    /// <summary>1 is a man's mouth; a smaller one has more, and all its resonances lie higher.</summary>
    public double Size { get; init; } = 1.1;

    /// <summary>Part of a period in which the folds are open: 0.4 is pressed and loud, 0.8 soft.</summary>
    public double Open { get; init; } = 0.6;

    /// <summary>Hertz above which the voice gets softer still.</summary>
    public double Bright { get; init; } = 3000;

    public double Breath { get; init; } = 0.04;

    /// <summary>0 to 1: every second puff of air is weaker, as in anger, age and pigs.</summary>
    public double Growl { get; init; }

    public Wobble Vibrato { get; init; } = new("5.5 0.15 120");

    /// <summary>No throat holds a pitch exactly; without this a voice is an organ.</summary>
    public Wobble Wander { get; init; } = new("9 0.25");

    /// <summary>Factor on every melody: moods are larger in some people.</summary>
    public double Range { get; init; } = 1;
}
