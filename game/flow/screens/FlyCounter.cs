namespace Quellan.Game;

/// <summary>A counter that comes in from the side when something flies to it, and leaves when nothing more comes.</summary>
public sealed class FlyCounter : Component, IFlyCounter
{
    [Authored]
    private Label label;

    /// <summary>Where things arrive.</summary>
    [Authored]
    private CanvasRect target;

    /// <summary>How far it hides to the left.</summary>
    [Authored]
    private float hideOffset = 420;

    [Authored]
    private float showTime = 0.55f;

    /// <summary>Seconds that it stays after the last arrival.</summary>
    [Authored]
    private float stayTime = 1.5f;

    private float home;
    private int flying;
    private int shown;

    /// <summary>What each arrival adds.</summary>
    public int Worth { get; set; } = 1;

    public Vector2 FlyTarget
    {
        get
        {
            var seen = GetAbove<Canvas>()?.Camera?.WorldToViewport(target.Position) ?? Vector3.Zero;
            // It is still on its way to its home.
            return new Vector2(seen.X + (home - Rect.AnchoredPosition.X) / Screen.Width, seen.Y);
        }
    }

    /// <summary>Where things arrive on its own canvas.</summary>
    public Vector3 Seat => target.Position;

    private CanvasRect Rect => (CanvasRect)Transform;

    /// <summary>What the player has when a segment begins. Things that were still flying do not come any more.</summary>
    public void SetBaseValue(int value)
    {
        Tweens.Kill(this);
        flying = 0;
        Rect.AnchoredPosition = Rect.AnchoredPosition with { X = home - hideOffset };
        Write(value);
    }

    public void Show()
    {
        flying++;
        Tweens.Kill(this);
        Rect.SlideXTo(home, showTime, Ease.OutExpo).For(this).EndsWith(this);
    }

    public void Earn()
    {
        flying--;
        Add(Worth);
        if (flying == 0)
            Rect.SlideXTo(home - hideOffset, 0.3f, Ease.InCubic).Delayed(stayTime).For(this).EndsWith(this);
    }

    /// <summary>Swells with what it gets.</summary>
    public void Add(int worth)
    {
        Write(shown + worth);
        Transform.LocalScale = new Vector3(1.22f);
        this.ScaleTo(1, 0.12f, Ease.OutQuad).EndsWith(this);
    }

    protected override void Created()
    {
        home = Rect.AnchoredPosition.X;
        Rect.AnchoredPosition -= new Vector2(hideOffset, 0);
    }

    private void Write(int value) => label.Text = $"{shown = value}";
}
