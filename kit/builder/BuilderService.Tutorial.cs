using Modules.General;

namespace Modules.Builder;

// Until the player has once looked at something from near, a finger shows him that he can.
public partial class BuilderService
{
    protected override void Created()
    {
        Events.BuilderShowed += BuilderEvents_OnBuilderShowed;
        Events.HidePreparing += BuilderEvents_HidePreparing;
        Events.ItemUnlocked += PrepareNext;
    }

    protected override void Disabled() => ForgetTutorial();

    protected override void Destroyed()
    {
        Events.BuilderShowed -= BuilderEvents_OnBuilderShowed;
        Events.HidePreparing -= BuilderEvents_HidePreparing;
        DecorService.StopListeningSubscriptionRequests();
    }

    protected virtual void BuilderEvents_OnBuilderShowed()
    {
        ForgetTutorial();
        if (WasTutorialShown)
            return;
        Events.ItemUnlocked += BuilderEvents_ItemUnlocked;
        Events.CameraZoomedIn += BuilderEvents_CameraZoomedIn;
    }

    protected virtual void BuilderEvents_HidePreparing() => ForgetTutorial();

    private static bool WasTutorialShown => CustomPrefs.GetBool(PrefsKeys.Builder.FreeLookTutorialShowed);

    protected virtual void BuilderEvents_ItemUnlocked(BuilderEvents.ItemUnlockInfo info)
    {
        Events.ItemUnlocked -= BuilderEvents_ItemUnlocked;
        ShowFreeLookTutorialIfNeeded(HomeId);
    }

    protected virtual void BuilderEvents_CameraZoomedIn()
    {
        Events.CameraZoomedIn -= BuilderEvents_CameraZoomedIn;
        CustomPrefs.SetBool(PrefsKeys.Builder.FreeLookTutorialShowed, true);
    }

    private void ForgetTutorial()
    {
        Events.ItemUnlocked -= BuilderEvents_ItemUnlocked;
        Events.CameraZoomedIn -= BuilderEvents_CameraZoomedIn;
    }

    /// <summary>At the first thing that stands in this place.</summary>
    protected virtual void ShowFreeLookTutorialIfNeeded(string locationId)
    {
        if (WasTutorialShown)
            return;
        var location = BuilderController.FindLocationController(locationId)!;
        if (location.GetItemGroupIds().FirstOrDefault(id => UnlockService.GetUnlockedVariantId(id) is not null) is { } itemId)
            Events.RequestFreeLookTutorial(location.FindItemGroup(itemId)!.Transform);
    }
}
