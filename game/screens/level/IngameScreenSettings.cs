using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>Where the buttons over a running level lead.</summary>
public sealed class IngameScreenSettings(ISequencer sequencer) : IScreenSettings
{
    public Action OnHomeButtonPressed { get; set; } = () => sequencer.ExecuteTransition(Transition.ToMain);

    public Action OnRestartPressed { get; set; } = () => CustomFade.Cover(CustomFade.FadeType.WaveFade, () => sequencer.ExecuteTransition(Transition.ToGameplay));
}
