using System.Globalization;

namespace Engine;

/// <summary>
/// One value over the time of a clip, written as <c>{ 0: 0, 0.14: -0.25 go, 0.4: ring 0.1 7 0.05 }</c>.
/// Numbers move; words (a sprite, a switch) change at once.
/// </summary>
internal sealed class Moments : IContentForm<Moments>
{
    private const string Grammar =
        "Write numbers and perhaps an ease (\"0 1.5 0 go\"), \"hump HEIGHT SECONDS\", \"ring STRENGTH PER-SECOND HALF-LIFE\" or \"sway STRENGTH SECONDS\".";

    private static readonly Curve glide = Curve.Smooth(Vector2.Zero, Vector2.One);

    private Moments(Movement[] numbers, Word[] words) => (Numbers, Words) = (numbers, words);

    /// <summary>One movement for each number of the value, or a single one for all.</summary>
    public Movement[] Numbers { get; }

    public Word[] Words { get; }

    public float End => Numbers.Select(static number => number.End).Concat(Words.Select(static word => word.Time)).Max();

    /// <summary>The scale of something whose height these moments change: what it loses in height it gains in width.</summary>
    public Moments ToScale() =>
        Numbers is [var height, ..] ? new([height.Width, height, height.Width], []) : throw new FormatException("A squash is told in numbers: { 0: 1, 0.2: 0.8 go }.");

    /// <summary>The last word whose time has come, or -1.</summary>
    public int WordAt(float time)
    {
        int place = Words.Length - 1;
        while (place >= 0 && Words[place].Time > time)
            place--;
        return place;
    }

    public static Moments Read(ContentValue value)
    {
        var written = value.Entries.Select(static entry => (Time: TimeOf(entry), Text: entry.Value.Text ?? "", Place: entry.Value)).OrderBy(static one => one.Time).ToArray();
        if (written.Length == 0)
            throw value.Fault($"Moments are expected here: {{ 0: 0, 0.5: 1 go }}. {Grammar}");
        if (!written.Any(static one => IsNumeric(one.Text)))
            return new Moments([], [.. written.Select(static one => new Word(one.Time, one.Text))]);

        var moments = written.Select(static one => Moment.Read(one.Time, one.Text, one.Place)).ToArray();
        int width = moments.Max(static moment => moment.Width);
        for (int i = 0; i < moments.Length; i++)
            if (moments[i].Width != 1 && moments[i].Width != width)
                throw written[i].Place.Fault($"{moments[i].Width} numbers stand here, and {width} at other moments.");
        return new Moments([.. Enumerable.Range(0, width).Select(part => MovementOf(moments, part))], []);
    }

    private static float TimeOf(KeyValuePair<string, ContentValue> entry) =>
        IsNumber(entry.Key, out float time) ? time : throw entry.Value.Fault($"'{entry.Key}' is no time in seconds.");

    private static Movement MovementOf(Moment[] moments, int part) =>
        new(
            [.. moments.Where(static moment => moment.Swing is null).Select(moment => new Movement.Key(moment.Time, moment.Value(part), moment.Easing))],
            [.. moments.Where(static moment => moment.Swing is not null).Select(moment => moment.ToSwing(part))]
        );

    private static bool IsNumeric(string text) => text.StartsWith('#') || text.Split(' ').Any(static word => IsNumber(word, out _));

    private static bool IsNumber(string word, out float number) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number);

    internal readonly record struct Word(float Time, string Text);

    private sealed record Moment(float Time, float[] Values, SwingKind? Swing, Easing Easing)
    {
        /// <summary>How many numbers change. The last ones of a swing say how it swings.</summary>
        public int Width => Values.Length - (Swing is null ? 0 : Swing == SwingKind.Ring ? 2 : 1);

        /// <summary>A single number counts for all parts of the value.</summary>
        public float Value(int part) => Values[Width == 1 ? 0 : part];

        public Swing ToSwing(int part) => new(Swing!.Value, Time, Value(part), Values[^1], Swing == SwingKind.Ring ? Values[^2] : 0);

        public static Moment Read(float time, string text, ContentValue place)
        {
            var values = new List<float>();
            string? word = null;
            foreach (string one in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                if (IsNumber(one, out float number))
                    values.Add(number);
                else if (one[0] == '#' && Color.TryParse(one, out var colour))
                    values.AddRange([colour.R, colour.G, colour.B, colour.A]);
                else if (word is null)
                    word = one;
                else
                    throw place.Fault($"'{text}' has two words. {Grammar}");
            }
            SwingKind? swing = Enum.TryParse<SwingKind>(word, ignoreCase: true, out var kind) ? kind : null;
            var moment = new Moment(time, [.. values], swing, EaseNamed(swing is null ? word : null) ?? throw place.Fault($"'{word}' is no ease. {Grammar}"));
            if (moment.Width <= 0)
                throw place.Fault($"'{text}' has too few numbers. {Grammar}");
            return swing is null || values[^1] > 0 ? moment : throw place.Fault($"'{text}' takes no time. {Grammar}");
        }

        private static Easing? EaseNamed(string? word) =>
            word switch
            {
                null => Ease.Linear,
                "go" => Ease.OutCubic,
                "fall" => Ease.InCubic,
                "glide" => glide,
                "pop" => Ease.OutBack,
                _ => Enum.TryParse<Ease>(word, out var ease) && ease != Ease.Curve ? ease : null,
            };
    }
}
