namespace Kvor.Gui;

// Where it comes to rest. Places are parts of the way: 0 at the first page, 1 at the last.
public sealed partial class ShopItemsScroll
{
    /// <summary>Part of a page at which one need not scroll any more.</summary>
    private const float NearEnough = 0.05f;

    /// <summary>How far it can be drawn beyond its ends.</summary>
    [Authored] private int scrollMaxBorderOffset = 200;

    [Authored] private float maxSwipeTimeForPageChange = 0.1f;
    [Authored] private int minSwipeDistanceToPageChange = 40;
    [Authored] private Curve snappingCurve;

    /// <summary>For the way of one page.</summary>
    [Authored] private float snappingCellTime = 1;

    /// <summary>Units a second below which a free row comes to rest on a page.</summary>
    [Authored] private float maxSpeedForSnapping = 50;

    [Authored] private float showItemScrollDuration = 1;

    private float lastScrollPosition;
    private float swipeStartPosition;
    private int pageOnSwipeBegin = -1;
    private bool isSnapping;

    private float PageStep => 1f / Math.Max(activeGrids.Count - 1, 1);

    private float RowWidth => ((CanvasRect)gridsLayout.Transform).Width;

    /// <summary>To the page on which it is.</summary>
    public void SnapScroll()
    {
        if (activeGrids.Count < 2)
            return;
        float target = PlaceOf(pagesHandler.CurrentPage);
        SnapScroll(target, snappingCellTime * Math.Abs(scrollRect.Position - target) / PageStep, null);
    }

    public void SnapScroll(float targetPosition, float duration, Action? onComplete)
    {
        StopSnapping();
        isSnapping = true;
        Tween
            .To(scrollRect, static view => view.Position, static (view, place) => view.Position = place, targetPosition, duration, snappingCurve)
            .Unscaled()
            .EndsWith(this)
            .OnComplete(() =>
            {
                isSnapping = false;
                onComplete?.Invoke();
            });
    }

    public void StopSnapping()
    {
        Tweens.Kill(scrollRect);
        isSnapping = false;
    }

    protected override void Created()
    {
        scrollRect.Stretch = scrollMaxBorderOffset;
        scrollRectHandler.OnDragStateChanged += OnDragStateChanged;
    }

    protected override void Update()
    {
        float position = scrollRect.Position;
        if (position != lastScrollPosition && !isSnapping)
            pagesHandler.CurrentPage = (int)(position * activeGrids.Count);
        float speed = Time.UnscaledFrame <= 0 ? 0 : RowWidth * Math.Abs(position - lastScrollPosition) / Time.UnscaledFrame;
        lastScrollPosition = position;
        if (!isSnapping && !scrollRectHandler.IsDragging && speed <= maxSpeedForSnapping && position != PlaceOf(pagesHandler.CurrentPage))
            SnapScroll();
    }

    private float PlaceOf(int page) => page * PageStep;

    private void OnDragStateChanged(bool isDragging)
    {
        if (isDragging)
        {
            StopSnapping();
            (swipeStartPosition, pageOnSwipeBegin) = (scrollRect.Position, pagesHandler.CurrentPage);
            return;
        }
        float way = RowWidth * (scrollRect.Position - swipeStartPosition);
        if (scrollRectHandler.LastTouchDuration <= maxSwipeTimeForPageChange && Math.Abs(way) >= minSwipeDistanceToPageChange)
        {
            pagesHandler.CurrentPage = pageOnSwipeBegin + (way >= 0 ? 1 : -1);
            SnapScroll();
        }
        pageOnSwipeBegin = -1;
    }
}
