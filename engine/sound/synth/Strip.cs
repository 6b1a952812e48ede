using System.Buffers;

namespace Engine.Synthesis;

/// <summary>A piece of sound in one channel, on borrowed memory: give it back when it is mixed.</summary>
internal readonly struct Strip : IDisposable
{
    /// <summary>Samples between two looks at whatever moves slowly.</summary>
    public const int Look = 16;

    private readonly float[] memory;
    private readonly int length;

    public Strip(double seconds)
        : this((int)(seconds * Mixer.Rate) + 1) { }

    public Strip(int length)
    {
        this.length = length;
        memory = ArrayPool<float>.Shared.Rent(length);
        Samples.Clear();
    }

    public Span<float> Samples => memory.AsSpan(0, length);

    public void Dispose() => ArrayPool<float>.Shared.Return(memory);
}
