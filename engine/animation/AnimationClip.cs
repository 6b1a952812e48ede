namespace Engine;

/// <summary>
/// How the parts of an object move, and which methods are called meanwhile. Places and turns are added to those that the parts have, scales multiply theirs:
/// one clip fits objects of any place and size.
/// </summary>
public sealed class AnimationClip : Asset
{
    /// <summary>By path of names: what moves of a thing, and how.</summary>
    [Authored] private Dictionary<string, Dictionary<string, Moments>> moves = [];

    /// <summary>Methods of the animated object's components, by the moment when they are called.</summary>
    [Authored] private Dictionary<float, ClipEvent> events = [];

    /// <summary>Seconds. Left out: until everything has come to rest.</summary>
    [Authored] private float length;

    /// <summary>Begins anew when it is over.</summary>
    [field: Authored] public bool Loops { get; private set; }

    /// <summary>In seconds.</summary>
    public float Length { get; private set; }

    internal Track[] Tracks { get; private set; } = [];

    /// <summary>In order of time.</summary>
    internal (float Time, ClipEvent Call)[] Events { get; private set; } = [];

    public override void AfterLoading()
    {
        Tracks = [.. from thing in moves from value in thing.Value select TrackOf(thing.Key, value.Key, value.Value)];
        Events = [.. events.OrderBy(static call => call.Key).Select(static call => (call.Key, call.Value))];
        Length = length > 0 ? length : Tracks.Select(static track => track.Moments.End).Concat(events.Keys).Append(0).Max();
    }

    private static Track TrackOf(string path, string property, Moments moments) =>
        property == "squash" ? new Track(path, "scale", moments.ToScale()) : new Track(path, property, moments);
}
