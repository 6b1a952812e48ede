namespace Engine.Synthesis;

/// <summary>Two folds that open and close, and send puffs of air into the mouth.</summary>
internal sealed class Throat(Speaker speaker, double size, Dice dice)
{
    private readonly double closes = speaker.Open * (1 - 0.25 * speaker.Open);
    private readonly double soft = 1 - Math.Exp(-Math.Tau * speaker.Bright / Mixer.Rate);
    private Straying wander = new(speaker.Wander, dice);
    private double phase;
    private double step;
    private double puff = 1;
    private bool isSecond;
    private double flow;

    /// <summary>Where the melody is.</summary>
    public void Tune(double semitones, double time)
    {
        double bend = semitones * speaker.Range + wander.At(time) + speaker.Vibrato.Swing(time);
        step = speaker.Pitch * size * Math.Pow(2, bend / 12) / Mixer.Rate;
    }

    /// <summary>The change of the air stream from one sample to the next: its sudden end carries all bright tones.</summary>
    /// <param name="white">Noise that the open folds let through as breath.</param>
    public double Run(double voice, double breath, double white)
    {
        phase += step;
        if (phase >= 1)
        {
            phase--;
            isSecond = !isSecond;
            puff = 1 + (dice.Next() - 0.5) * (0.06 + 0.5 * speaker.Growl) - (isSecond ? 0.6 * speaker.Growl : 0);
        }
        // They open slowly and close fast, faster in a pressed voice.
        double open = phase < closes ? 0.5 - 0.5 * Waves.Sine(0.25 + 0.5 * phase / closes)
            : phase < speaker.Open ? Waves.Sine(0.25 + 0.25 * (phase - closes) / (speaker.Open - closes))
            : 0;
        double air = open * puff * voice + white * 0.11 * (breath + speaker.Breath * voice * (0.3 + open)), before = flow;
        flow += (air - flow) * soft;
        return (flow - before) * 20;
    }
}
