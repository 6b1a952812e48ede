namespace Engine;

/// <summary>
/// A volume in the 3-D world. It stops nothing: spheres and rays find it, and when it meets another one,
/// every <see cref="ITriggerListener"/> on both objects hears of it.
/// </summary>
public abstract class Collider : Component
{
    private Volume volume;
    private int measuredVersion;
    private bool isStale = true;

    /// <summary>Where it is in the world, as of the last <see cref="Refresh"/>.</summary>
    internal ref readonly Volume Volume => ref volume;

    protected internal override void Enabled()
    {
        isStale = true;
        SpacePhysics.Join(this);
    }

    protected internal override void Disabled() => SpacePhysics.Leave(this);

    /// <summary>Measures anew if the object was moved since the last time; false if it was not.</summary>
    internal bool Refresh()
    {
        var place = Transform;
        if (!isStale && place.Version == measuredVersion)
            return false;
        volume = Measure(place);
        measuredVersion = place.Version;
        isStale = false;
        return true;
    }

    private protected abstract Volume Measure(Transform place);

    private protected void MarkStale() => isStale = true;
}
