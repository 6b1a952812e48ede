namespace Engine;

/// <summary>
/// Between two steps a body is shown where its velocity takes it, and is put back before the next one.
/// If somebody else has put it elsewhere meanwhile, it stays there.
/// </summary>
internal struct Glide
{
    private Vector3 real;
    private Vector3 shown;
    private bool isAhead;

    public void Ahead(Transform place, Vector3 way)
    {
        Back(place);
        if (way.LengthSquared() < 1e-10f)
            return;
        real = place.LocalPosition;
        place.Position += way;
        shown = place.LocalPosition;
        isAhead = true;
    }

    public void Back(Transform place)
    {
        if (isAhead && place.LocalPosition == shown)
            place.LocalPosition = real;
        isAhead = false;
    }
}
