using Kvor.Gui;
using Kvor.Services;
using Modules.Builder;
using Modules.General;
using Quellan.Data;
using PrefsKeys = Kvor.Services.PrefsKeys;

namespace Kvor.Town;

/// <summary>The town of this game: it greets whoever comes for the first time, and is left behind a wave.</summary>
public sealed class CustomBuilderService : BuilderService
{
    private const float Greeting = 2.7f;
    private const float GreetingFalls = 0.6f;
    private const float GreetingStays = 2;

    [Service] private IPrefsService prefs;
    [Service] private ISoundsService sounds;
    [Service] private IVibrationService vibration;

    private Tween? begin;

    private bool WasShown => prefs.GetBool(PrefsKeys.Builder.WasBuilderShown, false);

    protected override bool TryShowNewItemUnlock()
    {
        if (UnlockService.GetNextUnlockItemData() is not { } item)
            return false;
        if (WasShown)
            return Run(CreateShowNewItemSequence(item.Id));
        // He sees the place where he will build while he is greeted.
        Open(GetFirstLocation());
        begin = Tween.After(Greeting, Begin).Unscaled(false).EndsWith(this);
        return true;

        void Begin()
        {
            sounds.Play("builder_clouds_wind");
            Run(CreateShowNewItemSequence(item.Id));
            prefs.SetBool(PrefsKeys.Builder.WasBuilderShown, true);
        }
    }

    protected override BuilderSequence CreateShowNewItemSequence(string itemId) => CreateShowNewItemSequence(itemId, rest: 0);

    /// <summary>The town's template brings its own.</summary>
    protected override void AddCameraControllers(BuilderController world) { }

    public override BuilderMode Finish()
    {
        begin.Kill();
        return base.Finish();
    }

    protected override void Exit()
    {
        var finished = Finish();
        if (finished == BuilderMode.NewUnlock && GoOn(isDecorWanted: true))
            return;
        CustomFade.Cover(CustomFade.FadeType.WaveFade, () =>
        {
            prefs.SetBool(Modules.Builder.PrefsKeys.Decor.IsNewObjects, DecorService.HaveAvailableToUnlock);
            Leave(finished);
        });
    }

    protected override void BuilderEvents_OnBuilderShowed()
    {
        base.BuilderEvents_OnBuilderShowed();
        if (WasShown)
        {
            sounds.Play("builder_clouds_wind");
            return;
        }
        if (DataHub.Instance.Levels.GetStartLevelAnnouncer(LevelContentType.Builder) is { } picture)
            UiAnnouncerPopup.Announce(picture, GreetingFalls, GreetingStays, confetti: true, isCityBackground: true);
        Tween.After(GreetingFalls, () => vibration.PlayVibration(HapticType.MediumImpact)).Unscaled(false).EndsWith(this);
    }
}
