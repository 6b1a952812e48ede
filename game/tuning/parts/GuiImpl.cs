using Kvor.Services;
using Modules.Max;
using UaMenu.V2;

namespace Kvor.Tuning;

public sealed class GuiImpl : IGui, IWidgetsCreator
{
    private SceneObject? fpsCounter;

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

    /// <summary>Pictures a second, in a corner of the screen.</summary>
    public void CreateFPS()
    {
        if (!fpsCounter.Exists())
            fpsCounter = Assets.Load<SceneObject>(Paths.Ua.FPSCounter)?.Copy();
    }

    public void CreateWidgets(DevContent devContent, int tabIndex)
    {
        devContent.AddTransparencySlider();
        devContent.AddWidget(new ButtonModel { id = "gui.max", Label = "Max", Button = "Show Debugger", onClick = ShowDebugger }, tabIndex);
        devContent.AddWidget(new ButtonModel { id = "gui.kill", Button = "Убей меня", onClick = Fail }, tabIndex);
        devContent.AddWidget(new TumblerModel { id = "gui.on", Label = "GUI включен", Value = IsGuiEnabled, onChange = isOn => IsGuiEnabled = isOn }, tabIndex);
        devContent.AddWidget(new TumblerModel { id = "gui.fps", Label = "Показывать FPS", onChange = isOn => fpsCounter.OrNone()?.IsActive = isOn }, tabIndex);
    }

    /// <summary>It takes the place of the menu.</summary>
    private void ShowDebugger()
    {
        HideUaPanel();
        ZorlMaxManager.ShowMediationDebugger();
    }

    /// <summary>For testers of the error reports.</summary>
    private static void Fail() => throw new ArgumentOutOfRangeException("hehehehehehehehe I love my job");
}
