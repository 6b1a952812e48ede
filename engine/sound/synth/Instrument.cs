namespace Engine.Synthesis;

/// <summary>Layers that sound together, and what is done to their sum. Music plays it note by note.</summary>
internal sealed class Instrument
{
    public Layer[] Layers { get; init; } = [];

    public Filter[] Filter { get; init; } = [];

    /// <summary>0.3 makes a tone wide.</summary>
    public double Chorus { get; init; }

    public Echo? Echo { get; init; }

    public void Render(in Take take, Tape tape, SoundBook book)
    {
        foreach (var layer in Layers)
            layer.Render(take, tape, 0, book);
        foreach (var filter in Filter)
            tape.Run(filter, take);
        if (Chorus > 0)
            tape.Run(new Chorus(Chorus).Run, 0.03);
        if (Echo is not null)
            tape.Run(Echo.Begin(), Echo.Tail);
    }
}
