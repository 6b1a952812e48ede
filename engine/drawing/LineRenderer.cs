namespace Engine;

/// <summary>A line through points in the object's own space.</summary>
public sealed class LineRenderer : Renderer
{
    private readonly LineMesh line = new();
    private bool isStale = true;

    [Authored] private Vector3[] points = [];
    [Authored] private float startWidth = 0.1f;
    [Authored] private float endWidth = 0.1f;
    [Authored] private Color startColor = Color.White;
    [Authored] private Color endColor = Color.White;

    public ReadOnlySpan<Vector3> Points => points;

    public float StartWidth
    {
        get => startWidth;
        set => (startWidth, isStale) = (value, true);
    }

    public float EndWidth
    {
        get => endWidth;
        set => (endWidth, isStale) = (value, true);
    }

    public Color StartColor
    {
        get => startColor;
        set => (startColor, isStale) = (value, true);
    }

    public Color EndColor
    {
        get => endColor;
        set => (endColor, isStale) = (value, true);
    }

    private protected override Material[] UsualMaterials => Engine.UsualMaterials.Pictures;

    /// <summary>Copies all points; costs no memory while their number stays the same.</summary>
    public void SetPoints(ReadOnlySpan<Vector3> next)
    {
        if (points.Length != next.Length)
            points = new Vector3[next.Length];
        next.CopyTo(points);
        isStale = true;
    }

    protected internal override void Draw(DrawList list)
    {
        if (points.Length < 2 || DrawnMaterials is not [var material, ..])
            return;
        if (isStale)
            line.Follow(points, (startWidth, startColor), (endWidth, endColor));
        isStale = false;
        list.Add(this, line.Mesh, material, Transform.ToWorld);
    }
}
