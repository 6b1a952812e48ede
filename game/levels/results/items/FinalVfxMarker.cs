/// <summary>Stands above an effect that the end of a segment puts out, such as the flames in a pan.</summary>
public sealed class FinalVfxMarker : Component;
