namespace Engine;

/// <summary>Does something when it is clicked: <c>button.Clicked += Play;</c></summary>
public sealed class Button : Widget, IPointerClick
{
    /// <summary>Sooner nobody can have seen it, and gone for it.</summary>
    private const double FirstSeconds = 0.3;

    private bool? wasUsable;
    private double cameAt;

    /// <summary>Removing a listener that was never added is harmless.</summary>
    public event Action? Clicked;

    /// <summary>Shows whether the button can be used, by the two triggers below. Without one it looks always the same.</summary>
    [field: Authored] public Animator? Animator { get; set; }

    /// <summary>Off: the triggers are left to the game.</summary>
    [field: Authored] public bool DrivesAnimator { get; set; } = true;

    [field: Authored] public string NormalTrigger { get; set; } = "Normal";
    [field: Authored] public string DisabledTrigger { get; set; } = "Disabled";

    /// <summary>What a click of the player does. A locked button does nothing.</summary>
    public void Click()
    {
        if (CanBeUsed)
            Clicked.Raise(this);
    }

    /// <summary>
    /// True while it has only just come, after the player's last press. The second click of a double click was meant for what was here before:
    /// it buys nothing on the next screen.
    /// </summary>
    public bool IsTooNew => cameAt >= Pointer.LastPress && Time.UnscaledNow - cameAt < FirstSeconds;

    void IPointerClick.PointerClick(PointerEvent pointer) => Click();

    protected internal override void Enabled() => (wasUsable, cameAt) = (null, Time.UnscaledNow);

    protected internal override void LateUpdate()
    {
        if (!DrivesAnimator || !Animator.Exists() || CanBeUsed == wasUsable)
            return;
        wasUsable = CanBeUsed;
        Animator.ResetTrigger(wasUsable.Value ? DisabledTrigger : NormalTrigger);
        Animator.SetTrigger(wasUsable.Value ? NormalTrigger : DisabledTrigger);
    }
}
