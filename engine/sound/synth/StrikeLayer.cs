namespace Engine.Synthesis;

/// <summary>Something that is struck or plucked.</summary>
internal sealed class StrikeLayer : ShapedLayer
{
    /// <summary>A material of the book.</summary>
    public required string Strike { get; init; }

    public Amount Pitch { get; init; } = new("1x");

    /// <summary>Milliseconds that the mallet touches: 0.1 is metal, 2 is felt.</summary>
    public Amount Contact { get; init; } = 0.5;

    /// <summary>Factor on the material's decay.</summary>
    public Amount Ring { get; init; } = 1;

    protected override Strip Make(in Take take, int loop, double tail, SoundBook book)
    {
        // A hard hit is a short one.
        double contact = Contact.Draw(take) / 1000 * (1.5 - 0.7 * take.Touch);
        return book.Material(Strike).Strike(Pitch.Draw(take) * take.Size, contact, Ring.Draw(take), tail, take);
    }
}
