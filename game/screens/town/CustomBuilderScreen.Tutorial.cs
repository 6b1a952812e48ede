using Kvor.Services;
using Modules.Builder;

namespace Kvor.Gui;

// A hand that taps what can be chosen, until the player has done it himself. Each is shown once.
public sealed partial class CustomBuilderScreen
{
    /// <summary>From the middle of a cell to the words: just above the panel of looks, or above the decorations. The town stays free.</summary>
    private const float AboveLooks = 388;
    private const float AboveDecor = 410;

    /// <summary>The words find their place when the looks have theirs.</summary>
    private const float PanelComes = 0.3f;

    [Authored] private Image tapHandTemplate;
    [Authored] private float duration = 0.5f;
    [Authored] private float bounceSize = 1.2f;

    private Image? tapHand;
    private TutorialAnnouncer? announcer;

    private void PlayTutorial(Transform target, float delay, float height)
    {
        EndTutorial();
        tapHand = tapHandTemplate.Copy(target);
        tapHand.Owner.IsActive = true;
        tapHand.Tap(bounceSize, duration);
        Tween.After(delay, () => Announce(target, height)).EndsWith(tapHand);
        Builder.Events.TouchBegan += EndTutorial;
        Builder.Events.ItemVariantPreviewed += EventsOnItemVariantPreviewed;
        Builder.DecorEvents.PreviewOpened += DecorPreviewOnClick;
    }

    private void Announce(Transform target, float height)
    {
        announcer = Teaching.Say("Tap to choose", Transform, duration);
        announcer.Owner.SetLayerBelow(Owner.Layer);
        announcer.Transform.LocalPosition = new Vector3(0, Transform.PointToLocal(target.Position).Y + height, 0);
    }

    private void EventsOnItemVariantPreviewed(BuilderEvents.ItemVariantPreviewInfo info) => EndTutorial();

    private void DecorPreviewOnClick(DecorCell cell)
    {
        vibration.PlayVibration(HapticType.LightImpact);
        EndTutorial();
    }

    private void EndTutorial()
    {
        tapHand.OrNone()?.Owner.Destroy();
        announcer.OrNone()?.Owner.Destroy();
        (tapHand, announcer) = (null, null);
        Builder.Events.TouchBegan -= EndTutorial;
        Builder.Events.ItemVariantPreviewed -= EventsOnItemVariantPreviewed;
        Builder.DecorEvents.PreviewOpened -= DecorPreviewOnClick;
    }
}
