using Kvor.Services;
using Modules.General;
using Quellan.Game;

namespace Kvor.Gui;

/// <summary>
/// A counter that comes in from the side when something flies to it, and leaves when nothing more comes. It shows what the player will own once the
/// segment counts: a lost one takes it back.
/// </summary>
public abstract class InGameFakeCounter : Component, IFlyCounter
{
    /// <summary>Where it hides, a wide window would still show it.</summary>
    private const float FadeTime = 0.1f;

    [Service] private IGameEventService events;

    /// <summary>Where things arrive.</summary>
    [Authored] private CanvasRect flyTarget;

    /// <summary>How far it hides to the left.</summary>
    [Authored] private float hideOffset = 420;
    [Authored] private float showTime = 0.55f;

    /// <summary>Seconds that it stays after the last arrival.</summary>
    [Authored] private float stayTime = 1.5f;

    private CanvasGroup group = null!;
    private float originalLocalX;
    private int itemsFlying;
    private int fakeValue;
    private int savedFakeValue;

    /// <summary>Whether the last segment was won; nothing while one is played. What still flies when it ends shares its fate.</summary>
    private bool? hasWon;

    public virtual Vector2 FlyTarget
    {
        get
        {
            var seen = Modules.UiKit.UiManager.Instance?.UiCamera.WorldToViewport(flyTarget.Position) ?? Vector3.Zero;
            // It is still on its way to its home.
            return new Vector2(seen.X + (originalLocalX - Rect.AnchoredPosition.X) / Screen.Width, seen.Y);
        }
    }

    /// <summary>What one arrival adds.</summary>
    protected abstract int Worth { get; }

    protected virtual int Most => int.MaxValue;

    private CanvasRect Rect => (CanvasRect)Transform;

    private int Value
    {
        get => fakeValue;
        set
        {
            fakeValue = Math.Min(value, Most);
            UpdateGraphics(fakeValue);
        }
    }

    /// <summary>What the player really has.</summary>
    public void SetBaseValue(int value)
    {
        savedFakeValue = Value = value;
        hasWon = null;
    }

    public void Show()
    {
        if (hasWon is not null)
            return;
        itemsFlying++;
        Tweens.Kill(this);
        Rect.SlideXTo(originalLocalX, showTime, Ease.OutExpo).For(this).EndsWith(this);
        group.FadeTo(1, FadeTime).For(this).EndsWith(this);
    }

    public void Earn()
    {
        if (hasWon == false)
            return;
        Value += Worth;
        if (hasWon == true)
        {
            savedFakeValue = fakeValue;
            return;
        }
        itemsFlying--;
        Transform.LocalScale = new Vector3(1.22f);
        this.ScaleTo(1, 0.12f, Ease.OutQuad).EndsWith(this);
        if (itemsFlying > 0)
            return;
        Rect.SlideXTo(originalLocalX - hideOffset, 0.3f, Ease.InCubic).Delayed(stayTime).For(this).EndsWith(this);
        group.FadeTo(0, FadeTime).Delayed(stayTime + 0.2f).For(this).EndsWith(this);
    }

    protected override void Created()
    {
        group = Get<CanvasGroup>()!;
        originalLocalX = Rect.AnchoredPosition.X;
        Hide();
    }

    protected override void Enabled()
    {
        events.LevelEvents.SubLevelStarted += Begin;
        events.LevelEvents.SubLevelFinished += Settle;
    }

    protected override void Disabled()
    {
        events.LevelEvents.SubLevelStarted -= Begin;
        events.LevelEvents.SubLevelFinished -= Settle;
    }

    protected abstract void UpdateGraphics(int value);

    private void Begin() => hasWon = null;

    private void Settle(CommonEvents.LevelResult result)
    {
        hasWon = result is CommonEvents.LevelResult.Complete or CommonEvents.LevelResult.Skip;
        if (hasWon == true)
            savedFakeValue = fakeValue;
        else
            Value = savedFakeValue;
        Tweens.Kill(this);
        itemsFlying = 0;
        Hide();
    }

    private void Hide()
    {
        Rect.AnchoredPosition = Rect.AnchoredPosition with { X = originalLocalX - hideOffset };
        group.Alpha = 0;
    }
}
