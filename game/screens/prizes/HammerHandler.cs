namespace Kvor.Gui;

/// <summary>What somebody has in his hand between the levels: his own tool, a mallet, or nothing.</summary>
public sealed class HammerHandler : Component
{
    [Authored] private SceneObject hammer;

    /// <summary>His own tool. Not everybody has one.</summary>
    [Authored] private SceneObject? held;

    public void SetHammerState(bool isOn)
    {
        hammer.IsActive = isOn;
        Hold(!isOn);
    }

    public void SetEmptyHanded()
    {
        hammer.IsActive = false;
        Hold(false);
    }

    private void Hold(bool isOn)
    {
        if (held is not null)
            held.IsActive = isOn;
    }
}
