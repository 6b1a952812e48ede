using Kvor.Services;

namespace Kvor.Tuning;

/// <summary>A part of the interface that the tester can hide for a clean picture.</summary>
public sealed class UaGuiRootSwitch : Component
{
    private static IGui Tuning => ServicesHub.Instance.UaService.Gui;

    protected override void Started()
    {
        Tuning.OnUpdated += Apply;
        Apply(Tuning);
    }

    protected override void Destroyed() => Tuning.OnUpdated -= Apply;

    private void Apply(IGui tuning)
    {
        if (Get<CanvasGroup>() is { } root)
            root.Alpha = tuning.IsGuiEnabled ? 1 : 0;
    }
}
