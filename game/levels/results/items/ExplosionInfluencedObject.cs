/// <summary>Something looks different after a mishap: these things appear, and those are gone.</summary>
public sealed class ExplosionInfluencedObject : Component
{
    [Authored] private List<Transform> objectsForEnable = [];
    [Authored] private List<Transform> objectsForDisable = [];

    /// <summary>The mishap happens here, and is not only felt.</summary>
    [field: Authored] public bool IsExplosionSource { get; private set; }

    public void SwitchObjects()
    {
        foreach (var one in objectsForEnable)
            one.Owner.IsActive = true;
        foreach (var one in objectsForDisable)
            one.Owner.IsActive = false;
    }
}
