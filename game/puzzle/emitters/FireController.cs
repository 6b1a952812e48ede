using static MeshMarker;

/// <summary>Sets marked parts of people and props on fire.</summary>
public sealed class FireController : Component
{
    [Authored] private Dictionary<MeshPart, List<ParticleEffect>> dictionary = [];

    private bool isFlameActivated;

    /// <summary>The flames begin with the next frame and go on for good.</summary>
    public bool SetEffectActive
    {
        set => isFlameActivated = value;
    }

    protected override void Started()
    {
        var markers = new List<MeshMarker>();
        World.All(markers);
        foreach (var marker in markers)
            if (dictionary.TryGetValue(marker.myMeshPart, out var flames))
                foreach (var flame in flames)
                    marker.Cover(flame);
    }

    protected override void LateUpdate()
    {
        if (!isFlameActivated)
            return;
        isFlameActivated = false;
        foreach (var flames in dictionary.Values)
            foreach (var flame in flames)
            {
                flame.Play();
                flame.Loops = true;
            }
    }
}
