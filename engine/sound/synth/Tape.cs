using System.Buffers;

namespace Engine.Synthesis;

/// <summary>Changes a piece of stereo sound in place, and remembers what it has heard until the next piece.</summary>
internal delegate void StereoEffect(Span<float> left, Span<float> right);

/// <summary>
/// Stereo sound that grows with what is added. The tape of a loop keeps its length: it is a ring, and what rings past its end is heard at its start.
/// </summary>
internal sealed class Tape : IDisposable
{
    /// <summary>A whole piece of music is rare, and would be kept for nothing.</summary>
    private const int MostBorrowed = 1 << 20;

    private readonly int loop;
    private float[] left;
    private float[] right;

    /// <param name="loop">Frames of a loop, or 0.</param>
    public Tape(int loop = 0)
    {
        this.loop = loop;
        left = Borrow(Math.Max(loop, 1 << 14));
        right = Borrow(left.Length);
        Length = loop;
    }

    public int Length { get; private set; }

    public bool IsLoop => loop > 0;

    public Span<float> Left => left.AsSpan(0, Length);

    public Span<float> Right => right.AsSpan(0, Length);

    /// <param name="pan">-1 left, 0 middle, 1 right, with equal power.</param>
    public void Add(ReadOnlySpan<float> sound, int at, double gain, double pan = 0)
    {
        double angle = (Math.Clamp(pan, -1, 1) + 1) * Math.PI / 4, whole = gain * Math.Sqrt(2);
        Add(sound, sound, at, (float)(whole * Math.Cos(angle)), (float)(whole * Math.Sin(angle)));
    }

    public void Add(Tape other, int at, double gain, double pan = 0) =>
        Add(other.Left, other.Right, at, (float)(gain * Math.Min(1, 1 - pan)), (float)(gain * Math.Min(1, 1 + pan)));

    /// <summary>Sends everything through an effect.</summary>
    /// <param name="tail">Seconds that the effect goes on when the sound is over.</param>
    public void Run(StereoEffect effect, double tail = 0)
    {
        if (IsLoop)
        {
            // The end runs through first, unheard: what it leaves in the effect belongs to the start.
            int before = Math.Min(Length, Mixer.Rate);
            using Strip endLeft = new(before), endRight = new(before);
            Left[^before..].CopyTo(endLeft.Samples);
            Right[^before..].CopyTo(endRight.Samples);
            effect(endLeft.Samples, endRight.Samples);
        }
        else
        {
            Grow(Length + (int)(tail * Mixer.Rate));
        }
        effect(Left, Right);
    }

    public void Run(Filter filter, in Take take)
    {
        FilterRun toLeft = new(filter, take), toRight = new(filter, take);
        Run((left, right) =>
        {
            toLeft.Run(left);
            toRight.Run(right);
        });
    }

    public void Scale(double gain)
    {
        Blend(Left, Left, (float)gain - 1);
        Blend(Right, Right, (float)gain - 1);
    }

    /// <summary>Gives the sound an exact length. What is cut off fades first, so that nothing clicks.</summary>
    public void Cut(int length)
    {
        int fade = Length > length ? Math.Min(length, Mixer.Rate / 60) : 0;
        if (fade > 0)
        {
            Left[length..].Clear();
            Right[length..].Clear();
        }
        Grow(length);
        Length = length;
        for (int i = 1; i <= fade; i++)
        {
            left[length - i] *= (float)i / fade;
            right[length - i] *= (float)i / fade;
        }
    }

    /// <summary>Left and right in turns.</summary>
    public float[] Interleave()
    {
        var all = new float[Length * 2];
        for (int i = 0; i < Length; i++)
            (all[2 * i], all[2 * i + 1]) = (left[i], right[i]);
        return all;
    }

    public void Dispose()
    {
        Return(left);
        Return(right);
    }

    public void Add(ReadOnlySpan<float> toLeft, ReadOnlySpan<float> toRight, int at, float gainLeft = 1, float gainRight = 1)
    {
        if (!IsLoop)
            Grow(at + toLeft.Length);
        else
            at = (at % loop + loop) % loop;
        while (toLeft.Length > 0)
        {
            int count = Math.Min(toLeft.Length, Length - at);
            Blend(left.AsSpan(at, count), toLeft[..count], gainLeft);
            Blend(right.AsSpan(at, count), toRight[..count], gainRight);
            toLeft = toLeft[count..];
            toRight = toRight[count..];
            at = 0;
        }
    }

    /// <summary>to += from × gain.</summary>
    private static void Blend(Span<float> to, ReadOnlySpan<float> from, float gain)
    {
        int i = 0;
        for (; i <= to.Length - Vector<float>.Count; i += Vector<float>.Count)
            (new Vector<float>(to[i..]) + new Vector<float>(from[i..]) * gain).CopyTo(to[i..]);
        for (; i < to.Length; i++)
            to[i] += from[i] * gain;
    }

    private void Grow(int length)
    {
        if (length <= Length)
            return;
        if (length > left.Length)
        {
            int room = Math.Max(length, left.Length * 2);
            left = Move(left, room);
            right = Move(right, room);
        }
        Length = length;
    }

    private float[] Move(float[] from, int room)
    {
        float[] to = Borrow(room);
        from.AsSpan(0, Length).CopyTo(to);
        Return(from);
        return to;
    }

    private static float[] Borrow(int length)
    {
        if (length > MostBorrowed)
            return new float[length];
        float[] memory = ArrayPool<float>.Shared.Rent(length);
        memory.AsSpan().Clear();
        return memory;
    }

    private static void Return(float[] memory)
    {
        if (memory.Length <= MostBorrowed)
            ArrayPool<float>.Shared.Return(memory);
    }
}
