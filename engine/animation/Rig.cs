using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// An object's tree in the hands of its clips: every value that one of them moves, found once by its name.
/// A value is held while a clip moves it. Otherwise it stands as it stood before, and the game may move it.
/// </summary>
internal sealed class Rig(SceneObject root)
{
    private readonly GripMaker maker = new(root, fault => Log.Error(fault, root));
    private readonly Dictionary<AnimationClip, Grip> grips = [];
    private readonly List<Channel> channels = [];
    private Grip? grip;
    private float blendLength;
    private float blended;

    /// <summary>One number. The offset leads over from the clip before: it fades out, place and speed alike.</summary>
    private struct Channel
    {
        public float Rest;
        public float Aim;
        public float Value;
        public float Speed;
        public float Offset;
        public float OffsetSpeed;
    }

    /// <summary>Finds what a clip moves, so that playing it later costs nothing.</summary>
    public void Prepare(AnimationClip clip) => GripOf(clip);

    /// <summary>Lets another clip move things from now on; null lets go of them. What was moving goes over softly.</summary>
    public void Take(AnimationClip? clip, float blend)
    {
        var next = clip is null ? null : GripOf(clip);
        HoldFor(next);
        grip = next;
        (blendLength, blended) = (blend, 0);
        if (blend <= 0)
            return;
        // The speed with which the new clip sets out, measured over a frame.
        const float Moment = 1 / 60f;
        Aim(Moment);
        var numbers = CollectionsMarshal.AsSpan(channels);
        foreach (ref var number in numbers)
            number.OffsetSpeed = number.Aim;
        Aim(0);
        foreach (ref var number in numbers)
        {
            number.OffsetSpeed = number.Speed - (number.OffsetSpeed - number.Aim) / Moment;
            number.Offset = number.Value - number.Aim;
        }
        foreach (var slot in maker.Slots)
            if (slot.IsTurn)
                foreach (ref var number in numbers.Slice(slot.First, slot.Width))
                    number.Offset = MathF.IEEERemainder(number.Offset, 360);
    }

    /// <summary>Puts everything where the clip wants it.</summary>
    /// <param name="time">Seconds from the clip's beginning.</param>
    /// <param name="passed">Seconds since the last pose.</param>
    public void Pose(float time, float passed)
    {
        blended += passed;
        float blend = blended < blendLength ? blended / blendLength : 1;
        Aim(time);
        var numbers = CollectionsMarshal.AsSpan(channels);
        Span<float> values = stackalloc float[4];
        for (int i = 0; i < maker.Slots.Count; i++)
        {
            var slot = maker.Slots[i];
            if (!slot.IsHeld)
                continue;
            for (int k = 0; k < slot.Width; k++)
                values[k] = Move(ref numbers[slot.First + k], blend, passed);
            slot.IsHeld = slot.IsMoved || blend < 1;
            if (slot.Thing.Exists())
                slot.Write(values[..slot.Width]);
        }
        if (grip is not null)
            foreach (var (moments, slot, words) in grip.Words)
                if (slot.Thing.Exists())
                    slot.Show(moments.WordAt(time), words);
    }

    /// <summary>Puts everything back to where it stood before any clip took hold of it.</summary>
    public void Release()
    {
        HoldFor(null);
        grip = null;
        blendLength = 0;
        Pose(0, 0);
    }

    private float Move(ref Channel number, float blend, float passed)
    {
        float value = number.Aim;
        if (blend < 1)
        {
            // Begins with the old place and speed and ends at rest.
            float left = 1 - blend;
            value += left * left * ((1 + 2 * blend) * number.Offset + blend * blendLength * number.OffsetSpeed);
        }
        if (passed > 0)
            number.Speed = (value - number.Value) / passed;
        number.Value = value;
        return value;
    }

    private void Aim(float time)
    {
        var numbers = CollectionsMarshal.AsSpan(channels);
        foreach (ref var number in numbers)
            number.Aim = number.Rest;
        if (grip is not null)
            foreach (var (movement, place) in grip.Movements)
                numbers[place].Aim = movement.At(time, numbers[place].Rest);
    }

    private void HoldFor(Grip? next)
    {
        foreach (var slot in maker.Slots)
            slot.IsMoved = false;
        foreach (var slot in maker.WordSlots)
            slot.IsMoved = false;
        if (next is not null)
        {
            foreach (var slot in next.Slots)
                Hold(slot);
            foreach (var (_, slot, _) in next.Words)
            {
                slot.Hold();
                slot.IsMoved = true;
            }
        }
        foreach (var slot in maker.WordSlots)
            if (!slot.IsMoved && slot.Thing.Exists())
                slot.Release();
    }

    private void Hold(Slot slot)
    {
        slot.IsMoved = true;
        if (slot.IsHeld)
            return;
        slot.IsHeld = true;
        Span<float> rest = stackalloc float[slot.Width];
        slot.Hold(rest);
        for (int i = 0; i < rest.Length; i++)
            CollectionsMarshal.AsSpan(channels)[slot.First + i] = new Channel { Rest = rest[i], Value = rest[i] };
    }

    private Grip GripOf(AnimationClip clip)
    {
        if (!grips.TryGetValue(clip, out var found))
            grips[clip] = found = maker.Make(clip);
        while (channels.Count < maker.Numbers)
            channels.Add(default);
        return found;
    }
}
