using Modules.General;
using Modules.UiKit;

/// <summary>
/// What stands before the game. It is there before any service, brings the next scene, and goes when the game says so: its first frames
/// take longest, and nobody shall see them stutter.
/// </summary>
public sealed class TitleScreen : LoaderScreen
{
    /// <summary>Frames in which the game draws everything once.</summary>
    private const int HiddenFrames = 4;

    /// <summary>How full the name is when the game is there, and its services are starting.</summary>
    private const float HalfReady = 0.5f;

    /// <summary>Parts of its height in a second.</summary>
    private const float FillSpeed = 0.8f;

    private static readonly int fullProperty = Shader.Property("_Full");

    /// <summary>The scene that follows.</summary>
    [Authored] private string next;

    /// <summary>It stays at least so long. A press shortens it.</summary>
    [Authored] private float seconds = 1.5f;

    /// <summary>The game's name, whose letters fill while the game gets ready.</summary>
    [Authored] private Renderer name;

    private readonly PropertySet water = new();
    private Task<SceneObject?>? reading;
    private double end;
    private int framesLeft = HiddenFrames;
    private bool hasBegun;
    private bool isReady;
    private bool isLeaving;
    private float full;

    static TitleScreen() => Runtime.AlsoReset(static () => Instance = null);

    /// <summary>The one that is there now.</summary>
    public static TitleScreen? Instance { get; private set; }

    /// <summary>The game is ready: the title goes as soon as it was seen, and the game has drawn itself once.</summary>
    public override void Hide() => isReady = true;

    protected override void Created() => Instance = this;

    protected override void Started()
    {
        reading = Assets.LoadInBackground<SceneObject>(next);
        end = Time.UnscaledNow + seconds;
    }

    protected override void Update()
    {
        Fill(isReady ? 1 : hasBegun ? HalfReady : HalfReady / 2);
        if (!hasBegun && reading!.IsCompleted)
            Begin();
        if (!isReady)
            return;
        Rehearsal.IncludesCovered = true;
        bool isOver = Time.UnscaledNow >= end || Pointer.WasHeld;
        if (--framesLeft > 0 || !isOver || isLeaving)
            return;
        isLeaving = true;
        if (UiManager.Instance is { } ui && !Dialog.IsAnyThere)
            ui.FadeInOut(base.Hide, null);
        else
            base.Hide();
    }

    protected override void OnComplete()
    {
        Rehearsal.IncludesCovered = false;
        Instance = null;
        base.OnComplete();
    }

    private void Begin()
    {
        hasBegun = true;
        if (reading!.Result is { } game)
        {
            game.Copy();
            return;
        }
        Log.Error($"The game cannot begin: there is no scene in content/{next}.yaml.", this);
        NothingToPlay.Tell();
    }

    private void Fill(float level)
    {
        full = MathF.Min(full + FillSpeed * Time.UnscaledFrame, level);
        water.Set(fullProperty, full);
        name.WriteBlock(water);
    }
}
