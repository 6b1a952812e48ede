using UaMenu.V2;

namespace Kvor.Tuning;

public interface IGui : IUpdatable<IGui>
{
    /// <summary>The developer menu is open.</summary>
    bool IsUaPanelActive { get; }

    /// <summary>Off for clean pictures: everything that carries <see cref="UaGuiRootSwitch"/> vanishes.</summary>
    bool IsGuiEnabled { get; }

    bool AreAnnouncersEnabled { get; }

    void HideUaPanel();
}

public sealed class GuiImpl : IGui
{
    public event Action<IGui>? OnUpdated;

    public bool IsUaPanelActive => DevContent.InstanceIfExist is { IsActive: true };

    public bool IsGuiEnabled
    {
        get;
        set
        {
            field = value;
            OnUpdated.Raise(this);
        }
    } = true;

    public bool AreAnnouncersEnabled => true;

    public void HideUaPanel() => DevContent.InstanceIfExist?.SetActive(false);
}
