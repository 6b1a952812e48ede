namespace Engine;

/// <summary>
/// Draws the images and texts below it, later siblings above earlier ones. A unit is a pixel of the virtual screen,
/// so under an interface camera that sees 1920 units of height, models stand among images at their own size.
/// </summary>
[NeedsPlace(typeof(CanvasRect))]
public sealed class Canvas : Renderer
{
    /// <summary>The only one that sees this canvas. None: every camera that draws its layer does.</summary>
    [field: Authored] public Camera? Camera { get; set; }

    /// <summary>A canvas inside another is sorted with it, unless this is set: then its own layer and order count.</summary>
    [field: Authored] public bool OverridesSorting { get; set; }

    /// <summary>The canvas that this one stands in.</summary>
    public Canvas? Above => Transform.Parent?.Owner.GetAbove<Canvas>(evenInactive: true);

    /// <summary>Not drawn as a part of another one.</summary>
    internal bool IsSortedAlone => OverridesSorting || Above is null;

    protected internal override void Created()
    {
        if (Transform is not CanvasRect rect)
            throw new InvalidOperationException($"{this} has no rectangle. Make its object with CanvasRect.New.");
        if (Above is null)
            rect.Size = Screen.Size;
    }

    protected internal override void Draw(DrawList list)
    {
        if (IsSortedAlone && (EffectiveCamera is not { } camera || camera == list.Camera))
        {
            var (alpha, clip) = StateAbove(Transform.Parent, list);
            Paint(Transform, list, alpha, clip);
        }
    }

    private Camera? EffectiveCamera => (Camera ?? Above?.EffectiveCamera).OrNone();

    private void Paint(Transform at, DrawList list, float alpha, Rect clip)
    {
        var thing = at.Owner;
        if (!thing.IsActiveInHierarchy || IsOther(thing))
            return;
        alpha *= AlphaOf(thing);
        foreach (var component in thing.ComponentList)
        {
            if (component is not Graphic { IsRunning: true } graphic)
                continue;
            (graphic.SortingLayer, graphic.SortingOrder) = (SortingLayer, SortingOrder);
            (list.Tint, list.Clip) = (Color.White.WithAlpha(alpha), clip);
            try
            {
                graphic.Paint(list);
            }
            catch (Exception fault)
            {
                // One broken picture must not hide all that comes after it.
                Log.Exception(fault, graphic);
            }
        }
        clip = ClipOf(thing, clip, list);
        for (int i = 0; i < at.ChildCount; i++)
            Paint(at.Child(i), list, alpha, clip);
    }

    // ---- the pointer

    /// <summary>The topmost graphic under a pixel of the screen that takes the pointer.</summary>
    internal Graphic? Find(Vector2 screen) =>
        SeenBy()?.ScreenToRay(screen) is { } ray && IsSeenAt(Transform.Parent, ray) ? Find(Transform, ray) : null;

    /// <summary>The camera through which the player sees it.</summary>
    internal Camera? SeenBy()
    {
        if (EffectiveCamera is { } own)
            return own.IsRunning ? own : null;
        Camera? top = null;
        foreach (var camera in Camera.Running)
            if (Layers.Has(camera.LayerMask, Owner.Layer) && !camera.Target.Exists() && (top is null || camera.Depth >= top.Depth) && IsBefore(camera))
                top = camera;
        return top;
    }

    /// <summary>A camera that looks at something far away may see the same layer.</summary>
    private bool IsBefore(Camera camera) => new Rect(Vector2.Zero, Screen.Size).Contains(camera.WorldToScreen(Transform.Position).Flat);

    // The same order as when drawing, from its end.
    private Graphic? Find(Transform at, in Ray ray)
    {
        var thing = at.Owner;
        if (!thing.IsActiveInHierarchy || IsOther(thing))
            return null;
        bool isOver = at is CanvasRect rect && rect.Covers(ray);
        if (isOver || thing.Get<Viewport>() is not { IsRunning: true })
            for (int i = at.ChildCount - 1; i >= 0; i--)
                if (Find(at.Child(i), ray) is { } above)
                    return above;
        if (!isOver)
            return null;
        for (int i = thing.ComponentList.Count - 1; i >= 0; i--)
            if (thing.ComponentList[i] is Graphic { IsRunning: true, TakesPointer: true } graphic)
                return graphic;
        return null;
    }

    /// <summary>A canvas that is drawn by itself, or not at all.</summary>
    private bool IsOther(SceneObject thing) => thing.Get<Canvas>() is { } canvas && canvas != this && (canvas.OverridesSorting || !canvas.IsRunning);

    private static float AlphaOf(SceneObject thing) => thing.Get<CanvasGroup>() is { IsRunning: true } group ? group.Alpha : 1;

    private static Rect ClipOf(SceneObject thing, Rect clip, DrawList list) =>
        thing.Get<Viewport>() is { IsRunning: true } viewport ? viewport.Cut(clip, list.Camera) : clip;

    /// <summary>A canvas that is drawn by itself is cut by what stands above it all the same.</summary>
    private static bool IsSeenAt(Transform? at, in Ray ray) =>
        at is null || (at.Get<Viewport>() is not { IsRunning: true } || ((CanvasRect)at).Covers(ray)) && IsSeenAt(at.Parent, ray);

    /// <summary>What fades and cuts a canvas that is drawn by itself inside another.</summary>
    private static (float Alpha, Rect Clip) StateAbove(Transform? at, DrawList list)
    {
        if (at is null)
            return (1, DrawList.Everything);
        var (alpha, clip) = StateAbove(at.Parent, list);
        return (alpha * AlphaOf(at.Owner), ClipOf(at.Owner, clip, list));
    }
}
