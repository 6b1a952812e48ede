namespace Kvor.Gui;

/// <summary>A dot for each page. Where there is one page only, nobody needs them.</summary>
public sealed class PagesHandler : Component
{
    [Authored] private PageDot pageDotTemplate;

    private readonly List<PageDot> activePages = [];
    private readonly Stack<PageDot> dotsPool = [];
    private PageDot? currentPage;
    private int currentPageIndex = -1;

    public int PageMin => 0;

    public int PageMax => activePages.Count - 1;

    /// <summary>Stays within the pages whatever is asked for.</summary>
    public int CurrentPage
    {
        get => currentPageIndex;
        set => SwitchPage(value);
    }

    public void Init(int pagesNum, int currentPage)
    {
        while (activePages.Count < pagesNum)
            activePages.Add(Take());
        while (activePages.Count > pagesNum)
            PutBack(activePages[0]);
        foreach (var dot in activePages)
            dot.State = PageDotState.Inactive;
        SwitchPage(currentPage);
        Owner.IsActive = pagesNum > 1;
    }

    public void SwitchPage(int pageIndex)
    {
        currentPage?.State = PageDotState.Inactive;
        currentPageIndex = Math.Max(PageMin, Math.Min(pageIndex, PageMax));
        currentPage = activePages.Count == 0 ? null : activePages[currentPageIndex];
        currentPage?.State = PageDotState.Active;
    }

    protected override void Destroyed()
    {
        foreach (var dot in dotsPool)
            dot.OrNone()?.Owner.Destroy();
    }

    private PageDot Take()
    {
        if (!dotsPool.TryPop(out var dot))
            return pageDotTemplate.Copy(Transform);
        dot.Transform.SetParent(Transform, keepWorldPlace: false);
        dot.Owner.IsActive = true;
        return dot;
    }

    private void PutBack(PageDot dot)
    {
        activePages.Remove(dot);
        dot.Owner.IsActive = false;
        dot.Transform.SetParent(null, keepWorldPlace: false);
        dot.State = PageDotState.Inactive;
        dotsPool.Push(dot);
    }
}
