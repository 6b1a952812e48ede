namespace Engine;

/// <summary>Does something when it is clicked: <c>button.Clicked += Play;</c></summary>
public sealed class Button : Widget, IPointerClick
{
    private bool? wasUsable;

    /// <summary>Removing a listener that was never added is harmless.</summary>
    public event Action? Clicked;

    /// <summary>Shows whether the button can be used, by the two triggers below. Without one it looks always the same.</summary>
    [field: Authored]
    public Animator? Animator { get; set; }

    /// <summary>Off: the triggers are left to the game.</summary>
    [field: Authored]
    public bool DrivesAnimator { get; set; } = true;

    [field: Authored]
    public string NormalTrigger { get; set; } = "Normal";

    [field: Authored]
    public string DisabledTrigger { get; set; } = "Disabled";

    /// <summary>What a click of the player does. A locked button does nothing.</summary>
    public void Click()
    {
        if (CanBeUsed)
            Clicked.Raise(this);
    }

    void IPointerClick.PointerClick(PointerEvent pointer) => Click();

    protected internal override void Enabled() => wasUsable = null;

    protected internal override void LateUpdate()
    {
        if (!DrivesAnimator || !Animator.Exists() || CanBeUsed == wasUsable)
            return;
        wasUsable = CanBeUsed;
        Animator.ResetTrigger(wasUsable.Value ? DisabledTrigger : NormalTrigger);
        Animator.SetTrigger(wasUsable.Value ? NormalTrigger : DisabledTrigger);
    }
}
