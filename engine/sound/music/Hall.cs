namespace Engine.Synthesis;

/// <summary>
/// The room in which a band plays. Each player is heard in it at a level of his own, and it answers as the piece goes on,
/// so that a whole piece need not be kept for it.
/// </summary>
internal sealed class Hall(Tape tape) : IDisposable
{
    private const int Block = 1 << 14;

    /// <summary>Longer than any note: twelve seconds.</summary>
    private const int Window = 1 << 19;

    /// <summary>Notes come in the order of the score; people and strummed strings stray from it by less than this.</summary>
    private const int Disorder = Mixer.Rate / 5;

    private readonly Tape said = new(Window);
    private readonly Room room = new();
    private int answered;

    public void Add(Tape sound, int at, double gain, double pan)
    {
        while (answered + Block < at - Disorder)
            Answer();
        said.Add(sound, at, gain, pan);
    }

    /// <summary>Lets the last notes ring out: that is heard at the beginning of the loop.</summary>
    public void Dispose()
    {
        for (int end = answered + Window; answered < end;)
            Answer();
        said.Dispose();
    }

    private void Answer()
    {
        var left = said.Left.Slice(answered % Window, Block);
        var right = said.Right.Slice(answered % Window, Block);
        room.Run(left, right);
        tape.Add(left, right, answered);
        left.Clear();
        right.Clear();
        answered += Block;
    }
}
