/// <summary>How effects come out of somebody's skin.</summary>
internal static class Covering
{
    /// <summary>From now on an effect's particles are born on the marked mesh.</summary>
    public static void Cover(this MeshMarker marker, ParticleEffect effect)
    {
        effect.Shape.Kind = EmitterKind.Surface;
        effect.Shape.Surface = marker.GetBelow<MeshRenderer>();
    }
}
