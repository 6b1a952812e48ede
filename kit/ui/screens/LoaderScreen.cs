namespace Modules.UiKit;

/// <summary>
/// The picture behind which a game starts. It is there before any service, brings the next scene, and goes when the game says so: its first frames
/// take longest, and nobody shall see them stutter.
/// </summary>
public sealed class LoaderScreen : Component
{
    /// <summary>Frames in which the game draws everything once.</summary>
    private const int HiddenFrames = 4;

    /// <summary>How full the name is when the game is there, and its services are starting.</summary>
    private const float HalfReady = 0.5f;

    /// <summary>Parts of its height in a second.</summary>
    private const float FillSpeed = 0.8f;

    private static readonly int fullProperty = Shader.Property("_Full");

    /// <summary>The scene that follows, where the loader brings it.</summary>
    [Authored] private string? next;

    /// <summary>It stays at least so long. A press shortens it.</summary>
    [Authored] private float seconds = 1.5f;

    /// <summary>The game's name, whose letters fill while the game gets ready.</summary>
    [Authored] private Renderer? name;

    private readonly PropertySet water = new();
    private Task<SceneObject?>? reading;
    private double end;
    private int framesLeft = HiddenFrames;
    private bool isReady;
    private bool isLeaving;
    private bool hasBegun;
    private float full;

    static LoaderScreen() => Runtime.AlsoReset(static () => Instance = null);

    /// <summary>The one that is there now.</summary>
    public static LoaderScreen? Instance { get; private set; }

    public event Action? OnLoaderHide;

    /// <summary>Covers the picture.</summary>
    public void Show() => Owner.IsActive = true;

    /// <summary>The game is ready: the picture goes as soon as it was seen, and the game has drawn itself once.</summary>
    public void Hide() => isReady = true;

    protected override void Created() => Instance = this;

    protected override void Started()
    {
        reading = next is null ? null : Assets.LoadInBackground<SceneObject>(next);
        hasBegun = next is null;
        end = Time.UnscaledNow + seconds;
    }

    protected override void Update()
    {
        Fill(isReady ? 1 : hasBegun ? HalfReady : HalfReady / 2);
        if (!hasBegun)
        {
            if (!reading!.IsCompleted)
                return;
            hasBegun = true;
            (reading.Result ?? throw new InvalidOperationException($"The game cannot begin: there is no scene in content/{next}.yaml.")).Copy();
            return;
        }
        if (!isReady)
            return;
        Rehearsal.IncludesCovered = true;
        bool isOver = Time.UnscaledNow >= end || Pointer.WasHeld;
        if (--framesLeft > 0 || !isOver || isLeaving)
            return;
        isLeaving = true;
        if (UiManager.Instance is { } ui && !Dialog.IsAnyThere)
            ui.FadeInOut(Leave, null);
        else
            Leave();
    }

    private void Leave()
    {
        Rehearsal.IncludesCovered = false;
        Instance = null;
        OnLoaderHide.Raise();
        Owner.Destroy();
    }

    private void Fill(float level)
    {
        full = MathF.Min(full + FillSpeed * Time.UnscaledFrame, level);
        water.Set(fullProperty, full);
        name?.WriteBlock(water);
    }
}
