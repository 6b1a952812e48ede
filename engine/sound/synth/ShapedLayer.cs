namespace Engine.Synthesis;

/// <summary>A layer with a source of its own, which goes through movement, drive and filters.</summary>
internal abstract class ShapedLayer : Layer
{
    /// <summary>Free envelope on top of the source's own, 0 to 1.</summary>
    public Motion? Shape { get; init; }

    /// <summary>Random movement of the level in decibels.</summary>
    public Wobble? Flutter { get; init; }

    /// <summary>Decibels into a soft limit: adds overtones.</summary>
    public double Drive { get; init; }

    public Filter[] Filter { get; init; } = [];

    /// <param name="loop">Frames of the loop that is played into, or 0.</param>
    /// <param name="tail">Seconds of silence that the filters need behind the sound.</param>
    protected abstract Strip Make(in Take take, int loop, double tail, SoundBook book);

    /// <summary>Last touch before the sound is mixed.</summary>
    protected virtual void Finish(Span<float> sound) { }

    protected sealed override void RenderOnce(in Take take, Tape tape, int at, SoundBook book)
    {
        double gain = Gain(take), pan = Pan.Draw(take), tail = 0;
        var filters = Filter.Length == 0 ? [] : new FilterRun[Filter.Length];
        for (int i = 0; i < filters.Length; i++)
        {
            filters[i] = new FilterRun(Filter[i], take);
            tail = Math.Max(tail, filters[i].Tail);
        }
        using var strip = Make(take, tape.IsLoop ? tape.Length : 0, tail, book);
        var sound = strip.Samples;
        Move(sound, take);
        if (Drive > 0)
            Push(sound, Audio.Gain(Drive));
        foreach (var filter in filters)
            filter.Run(sound);
        Finish(sound);
        tape.Add(sound, at, gain, pan);
    }

    private static void Push(Span<float> sound, double drive)
    {
        float into = (float)drive, back = (float)(1 / Math.Tanh(drive));
        foreach (ref float sample in sound)
            sample = MathF.Tanh(sample * into) * back;
    }

    private void Move(Span<float> sound, in Take take)
    {
        if (Shape is null && Flutter is null)
            return;
        var shape = Shape?.Draw(take) ?? new Track(1);
        var flutter = new Straying(Flutter, take.Dice);
        float from = (float)shape.At(0);
        for (int at = 0; at < sound.Length; at += Strip.Look)
        {
            double time = (double)(at + Strip.Look) / Mixer.Rate;
            float to = (float)(shape.At(time) * Audio.Gain(flutter.At(time))), slide = (to - from) / Strip.Look;
            foreach (ref float sample in sound.Slice(at, Math.Min(Strip.Look, sound.Length - at)))
                sample *= from += slide;
        }
    }
}
