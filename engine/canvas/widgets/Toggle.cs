namespace Engine;

/// <summary>Is on or off. In a group, only one is on.</summary>
public sealed class Toggle : Widget, IPointerClick
{
    [Authored] private bool isOn;
    [Authored] private ToggleGroup? group;

    /// <summary>Seen only while it is on.</summary>
    [Authored] private Graphic? mark;

    /// <summary>It was switched, by the player or by code, and says to what. Nothing comes where nothing changes.</summary>
    public event Action<bool>? Changed;

    /// <summary>The last one that is on in a group stays on, unless the group may have none.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            if (value == isOn || !value && IsRunning && group.Exists() && !group.MayHaveNone && !group.IsAnyOn(except: this))
                return;
            isOn = value;
            ShowMark();
            if (isOn)
                group.OrNone()?.Choose(this);
            Changed.Raise(isOn, this);
        }
    }

    public ToggleGroup? Group
    {
        get => group;
        set
        {
            group?.Members.Remove(this);
            group = value;
            Join();
        }
    }

    /// <summary>Forgets all listeners.</summary>
    public void ClearListeners() => Changed = null;

    void IPointerClick.PointerClick(PointerEvent pointer)
    {
        if (CanBeUsed)
            IsOn = !IsOn;
    }

    protected internal override void Created() => Join();

    protected internal override void Enabled() => ShowMark();

    protected internal override void Destroyed() => group?.Members.Remove(this);

    // Hidden ones stay in the group: screens are set up before they are shown.
    private void Join()
    {
        if (group.Exists() && !group.Members.Contains(this))
            group.Members.Add(this);
    }

    private void ShowMark()
    {
        if (mark.Exists())
            mark.IsEnabled = isOn;
    }
}
