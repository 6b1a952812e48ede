namespace Engine.Synthesis;

/// <summary>One of the things that sound together in a recipe. Times are milliseconds, levels decibels.</summary>
internal abstract class Layer : IContentForm<Layer>
{
    /// <summary>When it begins.</summary>
    public Amount At { get; init; } = 0;

    public Amount Level { get; init; } = 0;

    /// <summary>-1 is left, 1 right.</summary>
    public Amount Pan { get; init; } = 0;

    /// <summary>Repeats the layer as many small events.</summary>
    public Scatter? Scatter { get; init; }

    /// <summary>The key that names the source says what kind of layer it is.</summary>
    public static Layer Read(ContentValue value)
    {
        foreach (var (key, _) in value.Entries)
            switch (key)
            {
                case "wave":
                    return value.As<WaveLayer>();
                case "strike":
                    return value.As<StrikeLayer>();
                case "bubble":
                    return value.As<BubbleLayer>();
                case "speak":
                    return value.As<SpeechLayer>();
                case "play":
                    return value.As<NotesLayer>();
            }
        throw value.Fault("A layer needs a source: wave, strike, bubble, speak or play.");
    }

    public void Render(in Take take, Tape tape, int start, SoundBook book)
    {
        start += Audio.Frames(At.Draw(take));
        if (Scatter is null)
        {
            RenderOnce(take, tape, start, book);
            return;
        }
        double length = tape.IsLoop ? Audio.Milliseconds(tape.Length) : Scatter.For;
        var every = Scatter.Every.Draw(take);
        for (double time = 0; time < length; time += every.At(time / 1000) * Scatter.Unrest(take.Dice))
        {
            double climb = Math.Pow(2, Scatter.Climb * time / length / 12);
            RenderOnce(take with { Size = take.Size * climb }, tape, start + Audio.Frames(time), book);
        }
    }

    protected abstract void RenderOnce(in Take take, Tape tape, int at, SoundBook book);

    protected double Gain(in Take take) => Audio.Gain(Level.Draw(take)) * take.Touch / 0.8;
}

/// <summary>A shower of events, each with its own dice.</summary>
internal sealed class Scatter
{
    /// <summary>Mean time from one to the next; it may change.</summary>
    public Motion Every { get; init; } = 50;

    /// <summary>How long the shower lasts. A loop is filled.</summary>
    public double For { get; init; }

    /// <summary>0 ticks like a clock, 1 falls like rain.</summary>
    public double Loose { get; init; } = 1;

    /// <summary>Semitones from the first event to the last: what fills up sounds higher and higher.</summary>
    public double Climb { get; init; }

    public double Unrest(Dice dice) => Math.Max(0.01, 1 - Loose - Loose * Math.Log(1 - dice.Next()));
}
