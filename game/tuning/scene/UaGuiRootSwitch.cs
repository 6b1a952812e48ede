using Kvor.Services;

namespace Kvor.Tuning;

/// <summary>A part of the interface that the tester can hide for a clean picture.</summary>
public sealed class UaGuiRootSwitch : Component
{
    [Service] private IUaService tuning;

    protected override void Started()
    {
        tuning.Gui.OnUpdated += Apply;
        Apply(tuning.Gui);
    }

    protected override void Destroyed() => tuning.Gui.OnUpdated -= Apply;

    private void Apply(IGui gui)
    {
        if (Get<CanvasGroup>() is { } root)
            root.Alpha = gui.IsGuiEnabled ? 1 : 0;
    }
}
