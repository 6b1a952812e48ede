namespace Engine;

/// <summary>Finds what clips name in an object's tree. Clips that move the same value share its slot.</summary>
/// <param name="complain">Hears of each movement that does not fit the tree.</param>
internal sealed class GripMaker(SceneObject root, Action<string> complain)
{
    private readonly Dictionary<(EngineObject Thing, string Value), Slot> slots = [];
    private readonly Dictionary<(EngineObject Thing, string Value), WordSlot> wordSlots = [];

    /// <summary>Every value that some clip moves, in order of discovery.</summary>
    public List<Slot> Slots { get; } = [];

    public List<WordSlot> WordSlots { get; } = [];

    /// <summary>How many numbers all slots have together.</summary>
    public int Numbers { get; private set; }

    public Grip Make(AnimationClip clip)
    {
        var grip = new Grip();
        foreach (var track in clip.Tracks)
        {
            string path = track.Path.TrimEnd('?');
            var thing = TreePath.Find(root, path);
            // A question mark says that some objects lack it: a hat, a pet.
            if (thing is null && track.Path.EndsWith('?'))
                continue;
            string? fault = thing is null ? $"nothing below it is called '{path}'. Where it may be missing, write '{path}?'" : Try(track, thing, grip);
            if (fault is not null)
                complain($"{clip} cannot move {root}: {fault}.");
        }
        return grip;
    }

    /// <summary>What is wrong, or null.</summary>
    private string? Try(Track track, SceneObject thing, Grip grip)
    {
        try
        {
            return Take(track, thing, grip) ? null : $"{thing} has no '{track.Property}' that could take this";
        }
        catch (Exception wrongWord) when (wrongWord is FormatException or ArgumentException or NotSupportedException)
        {
            return $"'{track.Property}' of {thing} cannot be set: {wrongWord.Message.TrimEnd('.')}";
        }
    }

    private bool Take(Track track, SceneObject thing, Grip grip)
    {
        // "y" is short for "move.y".
        string name = track.Property.Length == 1 ? $"move.{track.Property}" : track.Property;
        int part = -1;
        if (name.Length > 2 && name[^2] == '.' && "xyzwrgba".IndexOf(name[^1], StringComparison.Ordinal) is >= 0 and int letter)
            (name, part) = (name[..^2], letter % 4);
        if (name == "active")
            return TakeWords(track, thing, name, typeof(bool), () => thing.IsActive, value => thing.IsActive = value is true, grip);
        var place = thing.Transform;
        Func<Slot>? make = name switch
        {
            "move" => () => new PlaceSlot(place),
            "turn" => () => new TurnSlot(place),
            "scale" => () => new ScaleSlot(place),
            _ => null,
        };
        return make is null ? TakeMember(track, thing, name, part, grip) : TakeNumbers(track, place, name, make, part, grip);
    }

    private bool TakeMember(Track track, SceneObject thing, string name, int part, Grip grip)
    {
        var member = Member.Find(thing, name, out var component);
        if (member is null && name == "alpha")
        {
            // What has no transparency of its own is faded by its colour.
            member = Member.Find(thing, "color", out component);
            part = 3;
        }
        if (member is null || component is null)
            return false;
        return track.Moments.Words.Length > 0
            ? TakeWords(track, component, member.Name, member.Type, () => member.Get(component), value => member.Set(component, value), grip)
            : member.IsNumeric && TakeNumbers(track, component, member.Name, () => member.MakeSlot(component), part, grip);
    }

    private bool TakeNumbers(Track track, EngineObject thing, string value, Func<Slot> make, int part, Grip grip)
    {
        if (!slots.TryGetValue((thing, value), out var slot))
        {
            slots[(thing, value)] = slot = make();
            slot.First = Numbers;
            Numbers += slot.Width;
            Slots.Add(slot);
        }
        int count = track.Moments.Numbers.Length;
        // People who write "turn: 90" mean the turn that one sees from the front.
        if (part < 0 && count == 1 && slot.IsTurn)
            part = 2;
        if (part >= slot.Width || count > (part < 0 ? slot.Width : 1))
            return false;
        int first = Math.Max(part, 0);
        int width = part < 0 && count == 1 ? slot.Width : count;
        for (int i = 0; i < width; i++)
            grip.Movements.Add((track.Moments.Numbers[count == 1 ? 0 : i], slot.First + first + i));
        if (!grip.Slots.Contains(slot))
            grip.Slots.Add(slot);
        return true;
    }

    private bool TakeWords(Track track, EngineObject thing, string value, Type type, Func<object?> get, Action<object?> set, Grip grip)
    {
        if (!wordSlots.TryGetValue((thing, value), out var slot))
        {
            wordSlots[(thing, value)] = slot = new WordSlot(thing, get, set);
            WordSlots.Add(slot);
        }
        grip.Words.Add((track.Moments, slot, [.. track.Moments.Words.Select(word => Member.Parse(type, word.Text))]));
        return true;
    }
}
