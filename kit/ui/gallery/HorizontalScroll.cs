namespace Modules.UiKit;

/// <summary>A row of pages of which one fills the view. A swipe turns to the next.</summary>
public sealed class HorizontalScroll : Component, IPointerDrag
{
    /// <summary>How far the pointer must have gone for a page, in units of the canvas.</summary>
    [Authored] private float dragThreshold;

    /// <summary>Units a second.</summary>
    [Authored] private float scrollSpeed = 2800;

    /// <summary>The row.</summary>
    [Authored] private RowLayout viewport;

    [Authored] private CanvasRect contentTemplate;
    [Authored] private PaginationDots paginationDots;

    private int currentCount;
    private int currentIndex;
    private bool isDragging;
    private float dragStartX;

    /// <summary>All pages that were made, those in use first.</summary>
    public List<CanvasRect> Childs { get; } = [];

    public CanvasRect ViewportRect => (CanvasRect)viewport.Transform;

    private float PageWidth => ((CanvasRect)Transform).Width;

    private float Target => -currentIndex * PageWidth;

    private float Offset
    {
        get => ViewportRect.AnchoredPosition.X;
        set => ViewportRect.AnchoredPosition = ViewportRect.AnchoredPosition with { X = value };
    }

    /// <param name="index">The page that is seen at once.</param>
    public void Initialize(int count, int index = 0)
    {
        (currentCount, currentIndex) = (count, Clamp(index, count));
        Offset = Target;
        while (Childs.Count < count)
            Childs.Add(contentTemplate.Copy(ViewportRect));
        for (int i = 0; i < Childs.Count; i++)
        {
            Childs[i].Owner.IsActive = i < count;
            Childs[i].Size = ((CanvasRect)Transform).Size;
        }
        viewport.MarkForRebuild();
        paginationDots.Initialize(count, currentIndex);
    }

    /// <summary>Goes there by itself.</summary>
    public void SetActiveIndex(int index)
    {
        currentIndex = Clamp(index, currentCount);
        paginationDots.ChangeActiveIndex(currentIndex);
    }

    /// <summary>Back to the first page at once.</summary>
    public void DropPosition()
    {
        (Offset, currentIndex) = (0, 0);
        paginationDots.ChangeActiveIndex(0);
    }

    void IPointerDrag.DragBegin(PointerEvent pointer) => (isDragging, dragStartX) = (true, pointer.Position.X);

    void IPointerDrag.Drag(PointerEvent pointer) => Offset = Moved(pointer) + Target;

    void IPointerDrag.DragEnd(PointerEvent pointer)
    {
        isDragging = false;
        float moved = Moved(pointer);
        // A tap that hardly moved stays on its page.
        SetActiveIndex(currentIndex + (moved < -Threshold ? 1 : moved > Threshold ? -1 : 0));
    }

    protected override void Update()
    {
        if (isDragging || Offset == Target)
            return;
        float left = Target - Offset, step = scrollSpeed * Time.UnscaledFrame;
        Offset = MathF.Abs(left) <= step ? Target : Offset + MathF.CopySign(step, left);
    }

    protected override void Enabled() => paginationDots.Owner.IsActive = true;

    protected override void Disabled()
    {
        isDragging = false;
        paginationDots.Owner.IsActive = false;
    }

    private static int Clamp(int index, int count) => Math.Clamp(index, 0, Math.Max(0, count - 1));

    private float Threshold => Math.Abs(dragThreshold);

    private float Moved(PointerEvent pointer) => pointer.Position.X - dragStartX;
}
