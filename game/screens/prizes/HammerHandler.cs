namespace Kvor.Gui;

/// <summary>What somebody has in his hand between the levels: his own tool, a mallet, or nothing. The mallet has a shadow, too.</summary>
public sealed class HammerHandler : Component
{
    [Authored] private SceneObject hammer;
    [Authored] private SceneObject shopShadow;
    [Authored] private SceneObject? powerMeterShadow;

    /// <summary>His own tool. Not everybody has one.</summary>
    [Authored] private SceneObject? held;

    public void SetHammerState(bool isActive)
    {
        hammer.IsActive = isActive;
        powerMeterShadow?.IsActive = isActive;
        shopShadow.IsActive = !isActive;
        held?.IsActive = !isActive;
    }

    public void SetEmptyHanded()
    {
        SetHammerState(false);
        held?.IsActive = false;
    }
}
