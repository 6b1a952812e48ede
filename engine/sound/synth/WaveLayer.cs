namespace Engine.Synthesis;

/// <summary>An oscillator or a noise, with an envelope.</summary>
internal sealed class WaveLayer : ShapedLayer
{
    public required Wave Wave { get; init; }

    public Motion Pitch { get; init; } = new("1x");

    public Amount Attack { get; init; } = 1;

    /// <summary>Time at full level; -1 lasts as long as the note is held.</summary>
    public Amount Hold { get; init; } = 0;

    /// <summary>Time in which the sound falls by 60 dB; 0 sounds for ever, which only loops may do.</summary>
    public Amount Decay { get; init; } = 0;

    /// <summary>Random movement of the pitch in semitones.</summary>
    public Wobble? Wander { get; init; }

    /// <summary>Even movement of the pitch in semitones.</summary>
    public Wobble? Vibrato { get; init; }

    /// <summary>How strongly a second sine bends this one: 0.5 is warm, 3 a bell.</summary>
    public Motion? Fm { get; init; }

    /// <summary>Frequency of that second sine, in multiples of this one's.</summary>
    public double FmRatio { get; init; } = 1;

    /// <summary>Part of a pulse that is up.</summary>
    public Motion Width { get; init; } = 0.5;

    protected override Strip Make(in Take take, int loop, double tail, SoundBook book)
    {
        double attack = Attack.Draw(take) / 1000, hold = Hold.Draw(take) / 1000, decay = Decay.Draw(take) / 1000;
        if (decay == 0)
        {
            if (loop == 0)
                throw new FormatException($"A {Wave} without decay never ends; only a loop may have one.");
            var endless = new Strip(loop + loop / 4);
            Fill(endless.Samples, take);
            return endless;
        }
        if (hold < 0)
            hold = Math.Max(0.02, take.Held - attack);
        var strip = new Strip(attack + hold + decay + tail);
        var sound = strip.Samples[..(int)((attack + hold + decay) * Mixer.Rate)];
        Fill(sound, take);
        Envelope(sound, attack, hold, decay);
        return strip;
    }

    /// <summary>The end of an endless sound lies over its start; with these fades their power adds up to one.</summary>
    protected override void Finish(Span<float> sound)
    {
        if (!Decay.IsZero)
            return;
        // The strip is longer than its loop by the overlap, which is a quarter of the loop.
        int overlap = sound.Length / 5;
        for (int i = 0; i < overlap; i++)
        {
            double turn = 0.25 * i / overlap;
            sound[i] *= (float)Waves.Sine(turn);
            sound[sound.Length - overlap + i] *= (float)Waves.Sine(0.25 - turn);
        }
    }

    /// <summary>Falls like everything that loses energy: by equal ratios.</summary>
    private static void Envelope(Span<float> sound, double attack, double hold, double decay)
    {
        Audio.FadeIn(sound, (int)(attack * Mixer.Rate));
        float keep = (float)Math.Exp(-6.9078 / Math.Max(1, decay * Mixer.Rate)), level = 1;
        foreach (ref float sample in sound[Math.Min(sound.Length, (int)((attack + hold) * Mixer.Rate))..])
            sample *= level *= keep;
    }

    private void Fill(Span<float> sound, in Take take)
    {
        if (Wave >= Wave.White)
            Noise.Fill(sound, Wave, take.Dice);
        else
            Oscillate(sound, take);
    }

    private void Oscillate(Span<float> sound, in Take take)
    {
        Track pitch = Pitch.Draw(take), width = Width.Draw(take), bend = Fm?.Draw(take) ?? new Track(0);
        var wander = new Straying(Wander, take.Dice);
        double phase = 0, second = 0, step = pitch.At(0) * take.Size / Mixer.Rate;
        for (int at = 0; at < sound.Length; at += Strip.Look)
        {
            // Pitch moves in a straight line between two looks; steps would buzz.
            double time = (double)(at + Strip.Look) / Mixer.Rate, strayed = wander.At(time) + (Vibrato?.Swing(time) ?? 0);
            double to = Math.Min(0.45, pitch.At(time) * take.Size / Mixer.Rate * (strayed == 0 ? 1 : Math.Pow(2, strayed / 12)));
            double slide = (to - step) / Strip.Look, up = width.At(time), index = bend.At(time) / Math.Tau;
            foreach (ref float sample in sound.Slice(at, Math.Min(Strip.Look, sound.Length - at)))
            {
                double place = phase;
                if (index != 0)
                {
                    place += index * Waves.Sine(second);
                    place -= Math.Floor(place);
                    second += step * FmRatio;
                }
                sample = (float)(Wave switch
                {
                    Wave.Sine => Waves.Sine(place),
                    Wave.Triangle => Waves.Triangle(place),
                    Wave.Saw => Waves.Saw(place, step),
                    _ => Waves.Pulse(place, step, up),
                });
                step += slide;
                phase += step;
                phase -= Math.Floor(phase);
            }
        }
    }
}
