namespace Engine;

/// <summary>Keeps a rectangle in the shape of what it shows: as large as fits into its parent, in the middle.</summary>
[NeedsPlace(typeof(CanvasRect))]
public sealed class AspectFitter : Component
{
    /// <summary>Width for each unit of height.</summary>
    [field: Authored] public float Ratio { get; set; } = 1;

    /// <summary>It covers all of its parent instead, and is cut off where it is larger.</summary>
    [field: Authored] public bool Covers { get; set; }

    protected internal override void Enabled() => Fit();

    protected internal override void Update() => Fit();

    public void Fit()
    {
        if (Ratio <= 0 || Transform.Parent is not CanvasRect { Size: { X: > 0, Y: > 0 } room })
            return;
        bool isAsWide = room.X / room.Y < Ratio != Covers;
        var wanted = isAsWide ? new Vector2(room.X, room.X / Ratio) : new Vector2(room.Y * Ratio, room.Y);
        var rect = (CanvasRect)Transform;
        if (rect.Size != wanted)
            rect.Size = wanted;
    }
}
