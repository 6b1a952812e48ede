namespace Engine.Synthesis;

/// <summary>A figure that babbles: vowels and consonants with a melody, but no words.</summary>
internal sealed class SpeechLayer : ShapedLayer
{
    /// <summary>A speaker of the book.</summary>
    public required string Speak { get; init; }

    /// <summary>Syllables: "wa ha ha hey".</summary>
    public required string Say { get; init; }

    /// <summary>Semitones from the speaker's rest for each syllable; "0>5" slides.</summary>
    public string Tune { get; init; } = "0";

    /// <summary>Milliseconds for each syllable.</summary>
    public string Beat { get; init; } = "160";

    protected override Strip Make(in Take take, int loop, double tail, SoundBook book)
    {
        var speaker = book.Speaker(Speak);
        var babble = new Babble(Say, Tune, Beat);
        var strip = new Strip(babble.End + 0.12 + tail);
        var sound = strip.Samples;
        var mouth = new Mouth(speaker, take.Size);
        var throat = new Throat(speaker, take.Size, take.Dice);
        double voice = 0, breath = 0, hiss = 0, semitones = babble.Moments[0].Syllable.Tune[0];
        int now = 0;
        for (int at = 0; at < sound.Length; at += Strip.Look)
        {
            double time = (double)at / Mixer.Rate;
            while (now < babble.Moments.Count - 1 && time >= babble.Moments[now].End)
                now++;
            var (end, phone, shape, syllable) = babble.Moments[now];
            bool isOver = time >= babble.End;
            mouth.MoveTo(shape, phone);
            semitones = Mouth.Lazily(semitones, syllable.Semitones(time), 12);
            throat.Tune(semitones, time);
            // Each syllable swells and sinks.
            double effort = 0.4 + 0.6 * Waves.Sine(0.125 + 0.325 * syllable.Part(time)), loud = isOver ? 0 : phone.Voice * effort;
            voice = Mouth.Lazily(voice, loud, isOver ? 25 : loud < voice ? 12 : 9);
            breath = Mouth.Lazily(breath, isOver ? 0 : phone.Breath, 8);
            // A "t" is silence and then a puff as the mouth opens; an "s" hisses all the time.
            bool bursts = phone.Hisses || end - time < 0.012;
            hiss = Mouth.Lazily(hiss, bursts && !isOver ? phone.Noise : 0, phone.Hisses ? 12 : 1);
            foreach (ref float sample in sound.Slice(at, Math.Min(Strip.Look, sound.Length - at)))
            {
                double white = take.Dice.Noise();
                sample = (float)mouth.Run(throat.Run(voice, breath, white), white * hiss * 0.02);
            }
        }
        return strip;
    }
}
