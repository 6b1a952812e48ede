namespace Modules.UiKit;

/// <summary>A strip of markers around the player's level: what is done, where he stands, and what comes.</summary>
public class ProgressMap : Component
{
    [Authored] private Image background;
    [Authored] private Transform container;
    [Authored] private int visibleItemsCount = 10;

    /// <summary>From one marker to the next.</summary>
    [Authored] private float itemAppearDelay = 0.025f;

    /// <summary>Wins over one that is handed in.</summary>
    [Authored] private ProgressMapDataDelegate? dataDelegateAsset;
    [Authored] private bool isAutoplayOn = true;

    /// <summary>What it has put on the strip.</summary>
    private readonly List<SceneObject> markers = [];

    private IProgressMapDelegate? dataDelegate;
    private Tween? pop;
    private float backgroundAlpha;

    /// <summary>Tells the map what to show.</summary>
    public interface IProgressMapDelegate
    {
        /// <summary>The first level that may be shown.</summary>
        int StartLevelIndex { get; }

        /// <summary>The first level is 0.</summary>
        int CurrentLevelIndex { get; }

        Func<int, int> GetKindByLevelIndex { get; }

        Func<int, ProgressMapData> GetMapDataByKind { get; }
    }

    public enum ProgressMapItemState
    {
        None = 0,
        Incomplete = 1,
        Current = 2,
        Complete = 3,
    }

    public IProgressMapDelegate? Delegate => dataDelegateAsset ?? dataDelegate;

    public void Init(IProgressMapDelegate dataDelegate) => this.dataDelegate = dataDelegate;

    /// <summary>The ground lands first, and then the markers come one after another.</summary>
    public void Play()
    {
        // Also those that its template came with.
        var old = new List<ProgressMapItem>();
        container.GetBelow(old, evenInactive: true);
        foreach (var marker in markers.Concat(old.Select(static item => item.Owner)))
            marker.OrNone()?.Destroy();
        markers.Clear();
        // One that is still landing has not yet got its colour back.
        if (!pop.IsActive)
            backgroundAlpha = background.Alpha;
        pop.Kill();
        background.Transform.LocalScale = new Vector3(2, 2, 1);
        background.Alpha = 0;
        pop = background.Transform.ScaleTo(1, 0.156f)
            .With(background.FadeTo(backgroundAlpha, 0.156f))
            .Then(background.Transform.ScaleTo(0.9f, 0.052f))
            .Then(background.Transform.ScaleTo(1, 0.13f))
            .Unscaled()
            .EndsWith(this)
            .OnComplete(OnAnimationComplete);
    }

    protected virtual void OnAnimationComplete()
    {
        if (Delegate is not { } source)
            return;
        int current = source.CurrentLevelIndex;
        int first = Math.Max(current - current % visibleItemsCount, source.StartLevelIndex);
        for (int i = 0; i < visibleItemsCount; i++)
            Add(source, first + i, current, itemAppearDelay * i);
    }

    protected override void Started()
    {
        if (isAutoplayOn && Delegate is not null)
            Play();
    }

    private void Add(IProgressMapDelegate source, int level, int current, float delay)
    {
        var data = source.GetMapDataByKind(source.GetKindByLevelIndex(level));
        if (data.TemplateOf(level.CompareTo(current)) is not { } template)
            return;
        var marker = template.Copy(container);
        markers.Add(marker);
        marker.GetBelow<ProgressMapItem>(evenInactive: true)?.Initialize(data.StateIcon, delay);
    }

    /// <summary>How a kind of level looks. What has no template leaves no marker.</summary>
    public sealed class ProgressMapData
    {
        /// <summary>For those who author it.</summary>
        [field: Authored] public string StateAlias { get; set; } = "New State";

        [field: Authored] public Sprite? StateIcon { get; set; }
        [field: Authored] public SceneObject? IncompleteState { get; set; }
        [field: Authored] public SceneObject? CurrentState { get; set; }
        [field: Authored] public SceneObject? CompleteState { get; set; }

        internal SceneObject? TemplateOf(int side) => side == 0 ? CurrentState : side > 0 ? IncompleteState : CompleteState;
    }
}
