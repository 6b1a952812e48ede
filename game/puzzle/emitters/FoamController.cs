using static MeshMarker;

/// <summary>Foam that runs down somebody under a shower.</summary>
public sealed class FoamController : Component
{
    private Particle[] particles = [];

    /// <summary>Units per second when it is born; it slows to rest.</summary>
    [Authored] private float flowSpeed = -1.5f;

    /// <summary>The body's foam and the head's.</summary>
    [Authored] private ParticleEffect[] foamArray = [];

    /// <summary>The foam begins with it.</summary>
    public bool IsShowerActivated
    {
        get;
        set
        {
            if (value && !field)
                foreach (var foam in foamArray)
                    foam.Play();
            field = value;
        }
    }

    protected override void Started()
    {
        var markers = new List<MeshMarker>();
        World.All(markers);
        foreach (var marker in markers)
            switch (marker.myMeshPart)
            {
                case MeshPart.Body:
                    marker.Cover(foamArray[0]);
                    break;
                case MeshPart.Head:
                    marker.Cover(foamArray[1]);
                    break;
                case MeshPart.None:
                    foamArray[1].Owner.IsActive = false;
                    break;
            }
    }

    protected override void LateUpdate()
    {
        if (!IsShowerActivated)
            return;
        foreach (var foam in foamArray)
        {
            if (particles.Length < foam.Count)
                particles = new Particle[foam.Count * 2];
            int count = foam.Read(particles);
            for (int i = 0; i < count; i++)
            {
                ref var bubble = ref particles[i];
                bubble.Velocity = new Vector3(0, bubble.StartLife > 0 ? flowSpeed * bubble.Remaining / bubble.StartLife : 0, 0);
            }
            foam.Write(particles.AsSpan(0, count));
            foam.Loops = false;
        }
    }
}
