namespace Modules.UiKit;

/// <summary>A dot for each page, and one that says where we are.</summary>
public sealed class PaginationDots : Component
{
    [Authored] private CanvasRect dotTemplate;
    [Authored] private Transform activeDot;

    /// <summary>To shrink here and grow there.</summary>
    [Authored] private float dotMoveTime = 0.5f;

    private readonly List<CanvasRect> dotsPool = [];
    private Tween? sequence;

    public void Initialize(int count, int activeIndex)
    {
        while (dotsPool.Count < count)
            dotsPool.Add(dotTemplate.Copy(Transform));
        for (int i = 0; i < dotsPool.Count; i++)
            dotsPool[i].Owner.IsActive = i < count;
        sequence.Kill();
        activeDot.LocalScale = Vector3.One;
        // The marker lies over the dots: it is the last child.
        activeDot.SetParent(null);
        activeDot.SetParent(Transform);
        Get<Layout>()?.Rebuild();
        if (activeIndex < count)
            activeDot.Position = dotsPool[activeIndex].Position;
    }

    public void ChangeActiveIndex(int activeIndex)
    {
        if (activeIndex >= dotsPool.Count)
            return;
        sequence.Kill();
        sequence = activeDot
            .ScaleTo(0, dotMoveTime / 2)
            .Then(() => activeDot.Position = dotsPool[activeIndex].Position)
            .Then(activeDot.ScaleTo(1, dotMoveTime / 2))
            .Unscaled()
            .EndsWith(this);
    }
}
