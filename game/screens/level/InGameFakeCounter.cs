using Kvor.Services;
using Modules.General;
using Modules.UiKit;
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

    public abstract Vector2 FlyTarget { get; }

    protected virtual int Most => int.MaxValue;

    protected int Value
    {
        get => fakeValue;
        private set
        {
            fakeValue = Math.Min(value, Most);
            UpdateGraphics();
        }
    }

    private CanvasRect Rect => (CanvasRect)Transform;

    /// <summary>What the player really has.</summary>
    public void SetBaseValue(int value) => savedFakeValue = Value = value;

    public void RollbackToSaved() => Value = savedFakeValue;

    public void Show()
    {
        if (hasWon is not null)
            return;
        itemsFlying++;
        Tweens.Kill(this);
        Rect.SlideXTo(originalLocalX, showTime, Ease.OutExpo).For(this).EndsWith(this);
        group.FadeTo(1, FadeTime).For(this).EndsWith(this);
    }

    public virtual void Earn() => Increase(1);

    /// <summary>Something has arrived that is worth so much.</summary>
    public void Increase(int value)
    {
        if (hasWon == false)
            return;
        Value += value;
        if (hasWon == true)
        {
            savedFakeValue = fakeValue;
            return;
        }
        itemsFlying = Math.Max(itemsFlying - 1, 0);
        ShowIncreaseAnimation(value);
    }

    /// <summary>It leaves after a while, unless something more is on its way.</summary>
    public void Hide()
    {
        if (itemsFlying > 0)
            return;
        Rect.SlideXTo(originalLocalX - hideOffset, 0.3f, Ease.InCubic).Delayed(stayTime).For(this).EndsWith(this);
        group.FadeTo(0, FadeTime).Delayed(stayTime + 0.2f).For(this).EndsWith(this);
    }

    /// <summary>It is gone at once, whatever flies.</summary>
    public void Disable()
    {
        Tweens.Kill(this);
        itemsFlying = 0;
        Rect.AnchoredPosition = Rect.AnchoredPosition with { X = originalLocalX - hideOffset };
        group.Alpha = 0;
    }

    protected override void Created()
    {
        group = Get<CanvasGroup>()!;
        originalLocalX = Rect.AnchoredPosition.X;
        Disable();
    }

    protected override void Enabled()
    {
        events.LevelEvents.SubLevelStarted += Begin;
        events.LevelEvents.SubLevelFinished += Settle;
        // The level begins before its screen is there.
        Begin();
    }

    protected override void Disabled()
    {
        events.LevelEvents.SubLevelStarted -= Begin;
        events.LevelEvents.SubLevelFinished -= Settle;
    }

    /// <summary>Where one of its places is on the screen, from 0 to 1, once it has come to its home.</summary>
    protected Vector2 AtHome(Vector3 place)
    {
        var seen = UiManager.Instance?.UiCamera.WorldToViewport(place) ?? Vector3.Zero;
        return new Vector2(seen.X + (originalLocalX - Rect.AnchoredPosition.X) / Screen.Width, seen.Y);
    }

    protected abstract void UpdateGraphics();

    /// <summary>Something has arrived, and is counted already. Whoever shows it hides the counter in the end.</summary>
    protected abstract void ShowIncreaseAnimation(int increment);

    private void Begin() => hasWon = null;

    private void Settle(CommonEvents.LevelResult result)
    {
        hasWon = result is CommonEvents.LevelResult.Complete or CommonEvents.LevelResult.Skip;
        if (hasWon == true)
            savedFakeValue = fakeValue;
        else
            RollbackToSaved();
        Disable();
    }
}
