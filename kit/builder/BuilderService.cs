using Modules.Corvex.Ioc;
using Modules.General;
using Modules.UiKit;

namespace Modules.Builder;

/// <inheritdoc cref="IBuilderService"/>
[InitQueueService(999, typeof(IBuilderService))]
public partial class BuilderService : Component, IBuilderService
{
    /// <summary>Read when the town is first opened.</summary>
    [Authored] private AssetPath<BuilderController> builderTemplate;

    private BuilderController? activeBuilder;
    private BuilderSequence? builderSequence;
    private BuilderMode startMode;

    /// <summary>None where the game has no town.</summary>
    public static IBuilderService? Service => Services.GetService<IBuilderService>();

    public virtual IBuilderSettings Settings { get; private set; } = null!;

    // A service that derives from this one may put parts of its own here, in its constructor.

    public BuilderEvents Events { get; set; } = new();

    public TrophiesService TrophiesService { get; set; } = new();

    public BuilderDecorEvents DecorEvents { get; set; } = new();

    public BuilderDecorService DecorService { get; set; } = new();

    public BuilderUnlockService UnlockService { get; set; } = new();

    public BuilderMode Mode => startMode;

    protected static BuilderData BuilderData => BuilderData.Instance;

    /// <summary>The town, made when it is first needed, and kept.</summary>
    protected BuilderController BuilderController => activeBuilder ??= CreateBuilder();

    private static string HomeId => BuilderData.LocationIdsUnlockedByDefault[0];

    public virtual void Initialize(IBuilderSettings data) => Settings = data;

    public virtual void HideBuilder()
    {
        if (startMode != BuilderMode.None)
            Exit();
    }

    // ---- something new

    public virtual bool TryShowUnlock()
    {
        DisposeActiveSequence();
        bool wasActive = IsBuilderActive();
        if (!TryShowNewTrophyUnlock() && !TryShowNewLocationUnlock() && !TryShowNewItemUnlock())
            return false;
        startMode = BuilderMode.NewUnlock;
        if (!wasActive)
        {
            ShowScreen();
            Events.ShowBuilder();
        }
        return true;
    }

    protected virtual bool TryShowNewTrophyUnlock()
    {
        string? type = Array.Find(BuilderData.TrophyTypes, type => TrophiesService.GetLevelTrophy(type) != TrophiesService.GetLevelTrophyInLobby(type));
        return type is not null && Run(CreateShowNewTrophySequence(type));
    }

    protected virtual bool TryShowNewLocationUnlock()
    {
        string? locationId = Array.Find(BuilderData.LocationIds, id => !UnlockService.IsLocationUnlocked(id) && UnlockService.IsLocationQueued(id));
        return locationId is not null && Run(CreateShowNewLocationSequence(locationId));
    }

    protected virtual bool TryShowNewItemUnlock() => UnlockService.GetNextUnlockItemData() is { } item && Run(CreateShowNewItemSequence(item.Id));

    /// <summary>Always true, as an answer for whoever tries what there is to show.</summary>
    protected bool Run(BuilderSequence sequence)
    {
        builderSequence = sequence;
        sequence.Run();
        return true;
    }

    protected virtual void DisposeActiveSequence()
    {
        builderSequence?.Dispose();
        builderSequence = null;
        // Whoever is called away while he chooses leaves a look that he has only tried out.
        if (activeBuilder is not null)
            ShowBuilt(activeBuilder);
    }

    // ---- looking around

    public virtual void StartFreeLook(bool keepCameraPosition)
    {
        AssertNoneStartMode();
        startMode = BuilderMode.FreeLook;
        ActivateFreeLookModeAndWaitForExit();
        if (!keepCameraPosition)
            JumpTo(GetFirstLocation());
        ShowScreen();
        Events.RequestCloseButton();
        DecorEvents.RequestDecorScroll();
        ShowFreeLookTutorialIfNeeded(HomeId);
    }

    protected virtual void AssertNoneStartMode()
    {
        if (startMode != BuilderMode.None)
            throw new InvalidOperationException($"The town is open already: {startMode}.");
    }

    /// <summary>The last step of whatever was shown.</summary>
    protected virtual void RunFreeLookAndWaitForContinue()
    {
        ActivateFreeLookModeAndWaitForExit();
        Events.RequestContinueButton();
    }

    protected virtual void ActivateFreeLookModeAndWaitForExit()
    {
        if (!IsBuilderActive())
        {
            BuilderController.Owner.IsActive = true;
            Events.ShowBuilder();
        }
        StopWaitingForExit();
        Events.ContinueClicked += BuilderEvents_OnContinueClicked;
        Events.CloseClicked += BuilderEvents_OnCloseClicked;
        Events.SetCameraFreeLookActive(true);
    }

    // ---- leaving

    protected virtual void Exit()
    {
        var finished = Finish();
        if (finished == BuilderMode.NewUnlock && GoOn(isDecorWanted: Settings.ShouldShowDecorAfterUnlock))
            return;
        Leave(finished);
    }

    /// <summary>From now on nothing of the town's answers.</summary>
    /// <returns>What the player has been doing.</returns>
    public virtual BuilderMode Finish()
    {
        StopWaitingForExit();
        Events.SetCameraFreeLookActive(false);
        var finished = startMode;
        startMode = BuilderMode.None;
        return finished;
    }

    /// <summary>After something new there may be more, or decorations to choose.</summary>
    protected bool GoOn(bool isDecorWanted)
    {
        if (TryShowUnlock())
            return true;
        if (!isDecorWanted || !DecorService.HaveAvailableToUnlock)
            return false;
        StartFreeLook(keepCameraPosition: true);
        return true;
    }

    /// <summary>At once, whatever else there would be to see.</summary>
    public void Leave(BuilderMode finished)
    {
        if (IsBuilderActive())
        {
            activeBuilder!.Owner.IsActive = false;
            Services.GetRequiredService<IUiManager>().Hide(UiScreenType.Builder, null, null);
        }
        if (finished == BuilderMode.NewUnlock)
            Events.FinishNewUnlockShow();
        DisposeActiveSequence();
        Events.Exit();
    }

    protected virtual void BuilderEvents_OnContinueClicked() => Exit();

    protected virtual void BuilderEvents_OnCloseClicked() => Exit();

    private void StopWaitingForExit()
    {
        Events.ContinueClicked -= BuilderEvents_OnContinueClicked;
        Events.CloseClicked -= BuilderEvents_OnCloseClicked;
    }

    private void ShowScreen() => Services.GetRequiredService<IUiManager>().ScreenManager.HideCurrentAndShow<UiScreen>(UiScreenType.Builder, Settings, null);
}
