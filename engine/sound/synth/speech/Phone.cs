namespace Engine.Synthesis;

/// <summary>
/// One sound of speech: the resonances of a grown man's mouth (formants), how much voice and breath there is, the noise of lips or tongue with its pitch,
/// its length and the time of the move towards it in milliseconds, and how much the nose swallows. Without a length it takes what the syllable leaves.
/// </summary>
internal sealed record Phone(
    double F1, double F2, double F3, double Voice,
    double Breath = 0, double Noise = 0, double NoiseAt = 0, double Length = 0, double Move = 9, double Nose = 1, bool Hisses = false)
{
    private static readonly Dictionary<char, Phone> phones = new()
    {
        ['a'] = new(760, 1250, 2500, 1),
        ['A'] = new(680, 1700, 2450, 1),
        ['e'] = new(500, 1850, 2520, 1.3),
        ['i'] = new(290, 2280, 3000, 2),
        ['o'] = new(480, 860, 2450, 1),
        ['O'] = new(590, 900, 2450, 1),
        ['u'] = new(320, 800, 2300, 1.8),
        ['@'] = new(520, 1450, 2500, 0.95),
        ['m'] = new(270, 1000, 2200, 0.9, Length: 90, Move: 5, Nose: 2),
        ['n'] = new(280, 1450, 2500, 0.9, Length: 85, Move: 5, Nose: 2),
        ['w'] = new(300, 650, 2200, 0.7, Length: 55, Move: 16),
        ['y'] = new(270, 2200, 3000, 1.3, Length: 50, Move: 16),
        ['l'] = new(340, 1150, 2800, 0.55, Length: 50),
        ['r'] = new(330, 1150, 1550, 0.65, Length: 55, Move: 14),
        ['b'] = new(220, 800, 2150, 0.1, Noise: 0.10, NoiseAt: 900, Length: 50, Move: 7),
        ['d'] = new(220, 1700, 2650, 0.1, Noise: 0.16, NoiseAt: 3400, Length: 45, Move: 7),
        ['g'] = new(220, 2000, 2250, 0.1, Noise: 0.14, NoiseAt: 1900, Length: 50),
        ['p'] = new(300, 800, 2150, 0, Noise: 0.16, NoiseAt: 900, Length: 70, Move: 7),
        ['t'] = new(300, 1700, 2650, 0, Noise: 0.22, NoiseAt: 3600, Length: 65, Move: 7),
        ['k'] = new(300, 1900, 2350, 0, Noise: 0.22, NoiseAt: 1900, Length: 70),
        ['s'] = new(300, 1800, 2700, 0, Noise: 0.12, NoiseAt: 3600, Length: 80, Hisses: true),
        ['h'] = new(0, 0, 0, 0, Breath: 0.5, Length: 55),
        ['\''] = new(0, 0, 0, 0, Length: 35, Move: 5),
        ['_'] = new(0, 0, 0, 0),
    };

    /// <summary>A breath or a silence has no shape of its own: the mouth waits for what follows.</summary>
    public bool HasShape => F1 > 0;

    public static Phone Neutral => phones['@'];

    public static Phone Of(char letter) =>
        phones.TryGetValue(letter, out var phone) ? phone : throw new FormatException($"Nobody can say '{letter}'. There are {string.Concat(phones.Keys)}.");
}
