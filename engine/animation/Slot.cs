using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One value of one thing that clips move: a place, a turn, a scale, a number or colour of a component.</summary>
internal abstract class Slot(EngineObject thing, int width)
{
    public EngineObject Thing => thing;

    /// <summary>How many numbers it is made of.</summary>
    public int Width => width;

    /// <summary>Place of its first number in the rig.</summary>
    public int First { get; set; }

    /// <summary>From the moment when a clip takes hold of it until it is back where it was.</summary>
    public bool IsHeld { get; set; }

    /// <summary>The clip that plays now moves it.</summary>
    public bool IsMoved { get; set; }

    /// <summary>Degrees: 350 is near to 0.</summary>
    public virtual bool IsTurn => false;

    /// <summary>Notes how the thing stands, and answers the numbers that mean "just so".</summary>
    public abstract void Hold(Span<float> rest);

    public abstract void Write(ReadOnlySpan<float> numbers);
}

internal sealed class PlaceSlot(Transform thing) : Slot(thing, 3)
{
    private Vector3 from;

    public override void Hold(Span<float> rest)
    {
        from = thing.LocalPosition;
        rest.Clear();
    }

    public override void Write(ReadOnlySpan<float> numbers) => thing.LocalPosition = from + new Vector3(numbers);
}

internal sealed class TurnSlot(Transform thing) : Slot(thing, 3)
{
    private Quaternion from;

    public override bool IsTurn => true;

    public override void Hold(Span<float> rest)
    {
        from = thing.LocalRotation;
        rest.Clear();
    }

    public override void Write(ReadOnlySpan<float> numbers) => thing.LocalRotation = from * Angles.ToRotation(new Vector3(numbers));
}

internal sealed class ScaleSlot(Transform thing) : Slot(thing, 3)
{
    private Vector3 from;

    public override void Hold(Span<float> rest)
    {
        from = thing.LocalScale;
        rest.Fill(1);
    }

    public override void Write(ReadOnlySpan<float> numbers) => thing.LocalScale = from * new Vector3(numbers);
}

/// <summary>A number, vector or colour of a component. It is set, not added to.</summary>
internal sealed class MemberSlot<T>(Component thing, Member member) : Slot(thing, Marshal.SizeOf<T>() / sizeof(float))
    where T : unmanaged
{
    private readonly Action<Component, T> set = member.Setter<T>();

    public override void Hold(Span<float> rest)
    {
        if (member.Get(thing) is T value)
            MemoryMarshal.Write(MemoryMarshal.AsBytes(rest), in value);
    }

    public override void Write(ReadOnlySpan<float> numbers) => set(thing, MemoryMarshal.Read<T>(MemoryMarshal.AsBytes(numbers)));
}

internal sealed class CountSlot(Component thing, Member member) : Slot(thing, 1)
{
    private readonly Action<Component, int> set = member.Setter<int>();

    public override void Hold(Span<float> rest) => rest[0] = member.Get(thing) is int value ? value : 0;

    public override void Write(ReadOnlySpan<float> numbers) => set(thing, (int)MathF.Round(numbers[0]));
}
