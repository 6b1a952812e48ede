/// <summary>
/// Hangs itself on a marked part of the person at whose place it appears, and goes wherever that part goes: foam for a beard, a peg on a nose.
/// </summary>
public sealed class Worn : Component
{
    [Authored] private MeshMarker.MeshPart on = MeshMarker.MeshPart.Head;

    protected override void Created()
    {
        for (var place = Transform.Parent; place is not null; place = place.Parent)
            if (place.Owner.GetBelow<Character>() is { } wearer)
            {
                Hang(wearer);
                return;
            }
        Owner.Destroy();
    }

    private void Hang(Character wearer)
    {
        var markers = new List<MeshMarker>();
        wearer.GetBelow(markers);
        foreach (var marker in markers)
            if (marker.myMeshPart == on)
            {
                Transform.SetParent(marker.Transform, keepWorldPlace: false);
                return;
            }
    }
}
