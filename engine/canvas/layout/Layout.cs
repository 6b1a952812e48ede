namespace Engine;

/// <summary>
/// Places the active children of a rectangle. It notices by itself when a child comes, goes or grows;
/// the new places are there when the frame is drawn, or at once after <see cref="Rebuild"/>.
/// </summary>
[NeedsPlace(typeof(CanvasRect))]
public abstract class Layout : Component
{
    private readonly List<CanvasRect> children = [];
    private int arranged;
    private bool isMarked = true;

    [field: Authored] public Padding Padding { get; set; }

    /// <summary>Its rectangle follows the content along the line in which that grows.</summary>
    [field: Authored] public bool FitsContent { get; set; }

    protected CanvasRect Rect => (CanvasRect)Transform;

    /// <summary>Places everything anew before this frame is drawn.</summary>
    public void MarkForRebuild() => isMarked = true;

    /// <summary>Places everything inside this call.</summary>
    public void Rebuild()
    {
        isMarked = false;
        FindChildren();
        foreach (var child in children)
            if (Preferred(child) is { } size && child.Size != size)
                child.Size = size;
        Arrange(children);
        arranged = State();
    }

    /// <summary>True when something had changed.</summary>
    internal bool Refresh()
    {
        FindChildren();
        if (!isMarked && State() == arranged)
            return false;
        Rebuild();
        return true;
    }

    protected internal override void Enabled()
    {
        isMarked = true;
        Canvases.Layouts.Add(this);
    }

    protected internal override void Disabled() => Canvases.Layouts.Remove(this);

    private protected abstract void Arrange(List<CanvasRect> children);

    /// <summary>Adds what its own settings are to a number that changes with them.</summary>
    private protected abstract void AddSettings(ref HashCode state);

    /// <summary>Puts a child's rectangle at a place that is measured from the upper left corner, y down.</summary>
    private protected void Put(CanvasRect child, Vector2 place)
    {
        var area = Rect.Area;
        var corner = new Vector2(area.X + place.X, area.Y + area.Height - place.Y - child.Size.Y);
        child.LocalPosition = new Vector3(corner + child.Size * child.Pivot, child.LocalPosition.Z);
    }

    private void FindChildren()
    {
        children.Clear();
        for (int i = 0; i < Transform.ChildCount; i++)
            if (Transform.Child(i) is CanvasRect { Owner.IsActive: true } child && child.Get<LayoutElement>() is not { IsIgnored: true })
                children.Add(child);
    }

    /// <summary>Looking at it each frame is cheaper than telling every change, and forgets none.</summary>
    private int State()
    {
        var state = new HashCode();
        state.Add(Rect.Area);
        state.Add(Padding);
        state.Add(FitsContent);
        AddSettings(ref state);
        foreach (var child in children)
        {
            state.Add(System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(child));
            state.Add(child.Area);
            state.Add(Preferred(child));
        }
        return state.ToHashCode();
    }

    private static Vector2? Preferred(CanvasRect child)
    {
        foreach (var component in child.Owner.ComponentList)
            if (component is ILayoutSize { PreferredSize: { } size })
                return size;
        return null;
    }
}
