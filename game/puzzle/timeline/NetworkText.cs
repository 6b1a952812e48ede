using System.Globalization;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>
/// A pipe network written in a few lines. Dashes join pipes, bars keep them apart, brackets say what is special about one:
/// <code>
/// # Water waits at the fork until the valve is turned.
/// Start (3, gives Water) - Fork (2, 1 open) | Tub (4, takes Water or Foam)
/// at 2: Fork - Tub
/// at 5: Fork | Tub
/// </code>
/// A number alone is the length. A pipe has two ends: those that nobody is joined to are open, and "1 open" gives it one more.
/// </summary>
public sealed class NetworkText
{
    private readonly Dictionary<string, Piece> pieces = [];

    private NetworkText() { }

    /// <summary>The first one written is where the liquid comes from.</summary>
    public IReadOnlyCollection<Piece> Pieces => pieces.Values;

    public List<Joint> Joints { get; } = [];

    /// <summary>What is done to the network, and when.</summary>
    public List<Moment> Moments { get; } = [];

    /// <summary>Nothing is decided before every outlet has what it takes.</summary>
    public bool NeedsAllOutlets { get; private set; }

    /// <exception cref="FormatException">Tells the line and what is expected there.</exception>
    public static NetworkText Read(string text)
    {
        var network = new NetworkText();
        int number = 0;
        foreach (string written in text.Split('\n'))
        {
            number++;
            string line = written.Split('#')[0].Trim();
            try
            {
                network.ReadLine(line);
            }
            catch (FormatException fault)
            {
                throw new FormatException($"Line {number}, '{line}': {fault.Message}", fault);
            }
        }
        return network.pieces.Count > 0 ? network : throw new FormatException("No pipe is written here. Begin with: Start (3, gives Water) - Tub (2)");
    }

    private void ReadLine(string line)
    {
        if (line.Length == 0)
            return;
        if (line == "all outlets")
            NeedsAllOutlets = true;
        else if (line.StartsWith("at ", StringComparison.Ordinal) && line.Split(':', 2) is [var time, var change])
            Moments.Add(ReadMoment(Number(time[3..]), change.Trim()));
        else
            ReadChain(line);
    }

    private void ReadChain(string line)
    {
        Piece? last = null;
        bool areJoined = true;
        foreach (string group in line.Split(" | "))
        {
            foreach (string part in group.Split(" - "))
            {
                var piece = ReadPiece(part.Trim());
                if (last is not null)
                    Joints.Add(new Joint(last, piece, areJoined));
                (last, areJoined) = (piece, true);
            }
            areJoined = false;
        }
    }

    private Moment ReadMoment(float time, string change) =>
        change == "restart" ? new Moment(time, Change.Restart)
        : change == "route" ? new Moment(time, Change.Route)
        : change.Split(" | ") is [var a, var b] ? new Moment(time, Change.Part, Known(a), Known(b))
        : change.Split(" - ") is [var c, var d] ? new Moment(time, Change.Join, Known(c), Known(d))
        : throw new FormatException("'A | B' parts two pipes, 'A - B' joins them again, 'route' asks for the way once more, 'restart' begins anew.");

    private Piece Known(string name) =>
        pieces.GetValueOrDefault(name.Trim()) ?? throw new FormatException($"There is no pipe '{name.Trim()}' above.");

    private Piece ReadPiece(string text)
    {
        string name = text.Split('(')[0].Trim();
        if (name.Length == 0)
            throw new FormatException("A pipe needs a name.");
        if (!pieces.TryGetValue(name, out var piece))
            pieces[name] = piece = new Piece(name);
        if (text.IndexOf('(', StringComparison.Ordinal) is > 0 and int at)
            foreach (string trait in text[(at + 1)..].TrimEnd(')').Split(','))
                piece.Take(trait.Trim());
        return piece;
    }

    private static float Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number : throw new FormatException($"'{text}' is no number.");

    private static LiquidType Liquid(string text) =>
        Enum.TryParse(text, out LiquidType liquid) && Enum.IsDefined(liquid)
            ? liquid
            : throw new FormatException($"'{text}' is no liquid. There are {string.Join(", ", Enum.GetNames<LiquidType>())}.");

    public enum Change
    {
        Part,
        Join,
        Route,
        Restart,
    }

    public sealed record Joint(Piece One, Piece Other, bool AreJoined);

    public sealed record Moment(float Time, Change Change, Piece? One = null, Piece? Other = null);

    public sealed class Piece(string name)
    {
        public string Name => name;
        public float Length { get; private set; } = 1;
        public int MoreOpenEnds { get; private set; }
        public LiquidType Gives { get; private set; }

        /// <summary>Turns whatever comes into what it gives.</summary>
        public bool IsConverter { get; private set; }

        /// <summary>Its open end pours when all outlets have what they take.</summary>
        public bool IsShower { get; private set; }

        /// <summary>Of an outlet; null for all others.</summary>
        public List<LiquidType>? Takes { get; private set; }

        internal void Take(string trait)
        {
            switch (trait.Split(' ', 2))
            {
                case ["gives", var liquid]:
                    Gives = Liquid(liquid);
                    break;
                case ["makes", var liquid]:
                    (Gives, IsConverter) = (Liquid(liquid), true);
                    break;
                case ["takes", var liquids]:
                    Takes = [.. liquids.Split(" or ").Select(Liquid)];
                    break;
                case [var count, "open"]:
                    MoreOpenEnds = (int)Number(count);
                    break;
                case ["shower"]:
                    IsShower = true;
                    break;
                case [var length]:
                    Length = Number(length);
                    break;
                default:
                    throw new FormatException(
                        $"'{trait}' is unknown. A bracket holds a length, 'gives Water', 'makes Acid', 'takes Water or Foam', '1 open', 'shower'."
                    );
            }
        }
    }
}
