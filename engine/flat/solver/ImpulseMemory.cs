namespace Engine;

/// <summary>
/// How hard each pair pressed in the last step. To begin with that, instead of with nothing, is what keeps a full basin still.
/// </summary>
internal sealed class ImpulseMemory
{
    private ulong[] keys = new ulong[1024];
    private float[] impulses = new float[1024];

    public void Keep(ReadOnlySpan<Contact> contacts)
    {
        int size = keys.Length;
        while (size < contacts.Length * 2)
            size *= 2;
        if (size > keys.Length)
            (keys, impulses) = (new ulong[size], new float[size]);
        else
            Array.Clear(keys);
        foreach (ref readonly var contact in contacts)
        {
            if (contact.Impulse <= 0)
                continue;
            int place = PlaceOf(contact.Key);
            (keys[place], impulses[place]) = (contact.Key, contact.Impulse);
        }
    }

    public float Recall(ulong key)
    {
        int place = PlaceOf(key);
        return keys[place] == key ? impulses[place] : 0;
    }

    public void Clear() => Array.Clear(keys);

    private int PlaceOf(ulong key)
    {
        int place = (int)((key * 0x9E3779B97F4A7C15) >> 32) & (keys.Length - 1);
        while (keys[place] != 0 && keys[place] != key)
            place = (place + 1) & (keys.Length - 1);
        return place;
    }
}
