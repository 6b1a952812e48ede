namespace Engine;

/// <summary>Values of shader properties. A material has one, and so may each renderer, whose own values win.</summary>
public class PropertySet
{
    private readonly List<Entry> entries = [];

    /// <summary>Grows with every write, so that the drawing side sends only what changed.</summary>
    public int Version { get; private set; }

    public bool Has(int property) => Place(property) >= 0;

    public void Set(int property, float value) => Set(property, new Vector4(value, 0, 0, 0), PropertyKind.Float);

    public void Set(int property, int value) => Set(property, new Vector4(value, 0, 0, 0), PropertyKind.Int);

    public void Set(int property, Color value) => Set(property, (Vector4)value, PropertyKind.Vector);

    public void Set(int property, Vector4 value) => Set(property, value, PropertyKind.Vector);

    public void Set(int property, Texture? value) => Put(new Entry(property, PropertyKind.Texture, default, value, null));

    /// <summary>Keeps a copy; the caller's span may be rewritten afterwards.</summary>
    public void Set(int property, ReadOnlySpan<Vector4> values)
    {
        int place = Place(property);
        var kept = place >= 0 && entries[place].List is { } old && old.Length == values.Length ? old : new Vector4[values.Length];
        values.CopyTo(kept);
        Put(new Entry(property, PropertyKind.Vectors, default, null, kept));
    }

    public float GetFloat(int property) => GetVector(property).X;

    public int GetInt(int property) => (int)GetVector(property).X;

    public Color GetColor(int property) => GetVector(property);

    public Vector4 GetVector(int property) => Place(property) is >= 0 and int place ? entries[place].Value : default;

    public Texture? GetTexture(int property) => Place(property) is >= 0 and int place ? entries[place].Texture : null;

    public void Clear()
    {
        entries.Clear();
        Version++;
    }

    /// <summary>Takes over all values of another set; values that only this one has stay.</summary>
    public void CopyFrom(PropertySet other)
    {
        foreach (var entry in other.entries)
            if (entry.List is { } list)
                Set(entry.Property, list);
            else
                Put(entry);
    }

    /// <summary>Holds the same as another set from now on, and nothing else. Lists are written into the old ones, so that it costs no memory.</summary>
    public void Become(PropertySet other)
    {
        for (int i = entries.Count - 1; i >= 0; i--)
            if (!other.Has(entries[i].Property))
                entries.RemoveAt(i);
        CopyFrom(other);
        Version++;
    }

    internal bool Find(int property, out Entry entry)
    {
        int place = Place(property);
        entry = place >= 0 ? entries[place] : default;
        return place >= 0;
    }

    private void Set(int property, Vector4 value, PropertyKind kind) => Put(new Entry(property, kind, value, null, null));

    private void Put(in Entry entry)
    {
        int place = Place(entry.Property);
        if (place >= 0)
            entries[place] = entry;
        else
            entries.Add(entry);
        Version++;
    }

    // A dozen values at most: looking through them is quicker than a map.
    private int Place(int property)
    {
        for (int i = 0; i < entries.Count; i++)
            if (entries[i].Property == property)
                return i;
        return -1;
    }

    internal readonly record struct Entry(int Property, PropertyKind Kind, Vector4 Value, Texture? Texture, Vector4[]? List);
}

internal enum PropertyKind
{
    Float,
    Int,
    Vector,
    Texture,
    Vectors,
}
