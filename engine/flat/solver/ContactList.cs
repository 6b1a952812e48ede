using System.Runtime.InteropServices;

namespace Engine;

/// <summary>All contacts of a step, ready to be solved.</summary>
internal sealed class ContactList(LooseBodies loose, ImpulseMemory memory)
{
    /// <summary>Two this close count as touching, so that what rests does not lose its hold.</summary>
    public const float Near = 0.05f;

    private readonly List<Contact> contacts = [];

    public Span<Contact> All => CollectionsMarshal.AsSpan(contacts);

    public void Clear() => contacts.Clear();

    /// <param name="normal">From the other one to this one, of length 1.</param>
    public void Add(in Ball one, in Ball other, Vector2 normal, float gap)
    {
        ref readonly var mover = ref loose.Movers[one.Mover];
        ref readonly var second = ref loose.Movers[other.Mover];
        var across = Side.TurnLeft(normal);
        var arm = one.Place - normal * one.Radius - mover.Middle;
        var secondArm = second.Ease == 0 ? default : other.Place + normal * other.Radius - second.Middle;
        // Which of two drops comes first changes when they pass each other.
        ulong key = one.Id < other.Id ? (ulong)one.Id << 32 | other.Id : (ulong)other.Id << 32 | one.Id;
        contacts.Add(new Contact
        {
            One = one.Mover,
            Other = other.Mover,
            OneArm = arm,
            OtherArm = secondArm,
            Normal = normal,
            Gap = gap,
            Friction = MathF.Sqrt(one.Friction * other.Friction),
            Bounce = Math.Max(one.Bounce, other.Bounce),
            Approach = Vector2.Dot(mover.VelocityAt(arm) - second.VelocityAt(secondArm), normal),
            Weight = 1 / (mover.EaseAt(arm, normal) + second.EaseAt(secondArm, normal)),
            CrossWeight = 1 / (mover.EaseAt(arm, across) + second.EaseAt(secondArm, across)),
            Impulse = one.IsDisplaced || other.IsDisplaced ? 0 : memory.Recall(key),
            Key = key,
            OneCollider = one.Collider,
            OtherCollider = other.Collider,
        });
    }
}
