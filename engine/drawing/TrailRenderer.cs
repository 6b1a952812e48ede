namespace Engine;

/// <summary>A line that follows a moving object and fades behind it.</summary>
public sealed class TrailRenderer : Renderer
{
    /// <summary>How far it goes before it leaves another point.</summary>
    private const float Gap = 0.1f;

    /// <summary>How long each point stays.</summary>
    [Authored] private float seconds = 0.5f;

    [Authored] private float startWidth = 0.5f;
    [Authored] private float endWidth;
    [Authored] private Color startColor = Color.White;
    [Authored] private Color endColor = Color.White.WithAlpha(0);

    private readonly LineMesh line = new();
    private readonly List<Vector3> points = [];
    private readonly List<double> times = [];
    private Vector3[] shown = [];

    /// <summary>Off: no new points, and those that are there fade.</summary>
    [field: Authored] public bool IsEmitting { get; set; } = true;

    public Color StartColor
    {
        get => startColor;
        set => startColor = value;
    }

    public Color EndColor
    {
        get => endColor;
        set => endColor = value;
    }

    private protected override Material[] UsualMaterials => Engine.UsualMaterials.Pictures;

    /// <summary>Forgets the way so far, for things that jump.</summary>
    public void Clear()
    {
        points.Clear();
        times.Clear();
    }

    protected internal override void LateUpdate()
    {
        int old = 0;
        while (old < times.Count && times[old] + seconds < Time.PreciseNow)
            old++;
        points.RemoveRange(0, old);
        times.RemoveRange(0, old);
        if (!IsEmitting)
            return;
        // The last point goes along with the object until it is far enough from the one before.
        if (points.Count > 1 && Vector3.Distance(points[^2], Transform.Position) < Gap)
        {
            points.RemoveAt(points.Count - 1);
            times.RemoveAt(times.Count - 1);
        }
        points.Add(Transform.Position);
        times.Add(Time.PreciseNow);
    }

    protected internal override void Draw(DrawList list)
    {
        if (points.Count < 2 || DrawnMaterials is not [var material, ..])
            return;
        // Always the same number of points, or every frame would need new memory.
        int count = (int)(seconds * FrameLoop.TargetFrameRate) + 2;
        if (shown.Length != count)
            shown = new Vector3[count];
        for (int i = 0; i < count; i++)
        {
            float at = i / (count - 1f) * (points.Count - 1);
            int from = Math.Min((int)at, points.Count - 2);
            shown[i] = Vector3.Lerp(points[from], points[from + 1], at - from);
        }
        line.Follow(shown, (endWidth, endColor), (startWidth, startColor));
        list.Add(this, line.Mesh, material, Matrix4x4.Identity);
    }

    protected internal override void Disabled() => Clear();
}
