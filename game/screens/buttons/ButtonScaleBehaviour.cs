using Quellan.Data;

namespace Kvor.Gui;

/// <summary>The game's pressed button: it gives way, springs back, and beats softly while it waits.</summary>
public sealed class ButtonScaleBehaviour : Component, IPointerDown, IPointerUp
{
    private enum ButtonScaleState
    {
        None = 0,
        AnimatingPointerDown = 1,
        AnimatingPointerUp = 2,
        AnimatingIdle = 3,
    }

    [Authored] private bool disableIfNotInteractable = true;
    [Authored] private ScaleData? pointerDownScaleData;
    [Authored] private ScaleData? pointerUpScaleData;
    [Authored] private ScaleData? scaleUpIdleData;
    [Authored] private ScaleData? scaleDownIdleData;
    [Authored] private bool enableIdleAnimation;

    private Button? button;
    private ButtonScaleState currentState;
    private bool lastInteractableCheck;

    /// <summary>It rests for a while.</summary>
    public bool IsIdleBlocked
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            UpdateIdleAnimation();
        }
    }

    public bool InteractionActive => button is not null && IsEnabled && (button.IsInteractable || !disableIfNotInteractable);

    private bool IsPressed => currentState is ButtonScaleState.AnimatingPointerDown or ButtonScaleState.AnimatingPointerUp;

    void IPointerDown.PointerDown(PointerEvent pointer) => Scale(pointerDownScaleData, ButtonScaleState.AnimatingPointerDown, static () => { });

    void IPointerUp.PointerUp(PointerEvent pointer) => Scale(pointerUpScaleData, ButtonScaleState.AnimatingPointerUp, UpdateIdleAnimation);

    protected override void Created() => button = Get<Button>();

    protected override void Enabled() => UpdateIdleAnimation();

    protected override void Update()
    {
        if (button is not null && button.IsInteractable != lastInteractableCheck)
            UpdateIdleAnimation();
    }

    protected override void Disabled() => Stop();

    private void Scale(ScaleData? data, ButtonScaleState state, Action then)
    {
        Stop();
        if (data is null || !InteractionActive)
            return;
        currentState = state;
        Transform
            .ScaleTo(data.Scale, data.Duration, data.Ease)
            .Unscaled()
            .For(this)
            .OnComplete(() =>
            {
                currentState = ButtonScaleState.None;
                then();
            });
    }

    private void UpdateIdleAnimation()
    {
        if (button is null)
            return;
        lastInteractableCheck = button.IsInteractable;
        if (IsPressed)
            return;
        Stop();
        if (!InteractionActive || !enableIdleAnimation || IsIdleBlocked || scaleUpIdleData is null || scaleDownIdleData is null)
            return;
        currentState = ButtonScaleState.AnimatingIdle;
        Transform
            .ScaleTo(scaleUpIdleData.Scale, scaleUpIdleData.Duration, scaleUpIdleData.Ease)
            .Then(Transform.ScaleTo(scaleDownIdleData.Scale, scaleDownIdleData.Duration, scaleDownIdleData.Ease))
            .Unscaled()
            .For(this)
            .Loops();
    }

    private void Stop()
    {
        Tweens.CompleteSilently(this);
        // A beat has no end to go to.
        if (currentState == ButtonScaleState.AnimatingIdle)
            Transform.LocalScale = scaleDownIdleData!.Scale;
        currentState = ButtonScaleState.None;
    }
}
