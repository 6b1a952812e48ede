using Kvor.Services;
using Modules.Builder;
using Modules.General;
using Modules.UiKit;
using PrefsKeys = Modules.Builder.PrefsKeys;

namespace Kvor.Gui;

/// <summary>Over the town: stars and looks while something is built, the strip of decorations while the player looks around.</summary>
public sealed partial class CustomBuilderScreen : BuilderScreen
{
    private const string Town = "TOWN";
    private const string CompleteTown = "ALL BUILT!";

    /// <summary>So many cells of the strip are seen at once.</summary>
    private const int CellsToMoveCount = 5;

    [Service] private ICurrencyService currency;
    [Service] private IPlayerDataService player;
    [Service] private IVibrationService vibration;

    /// <summary>The stars, where a building is paid.</summary>
    [Authored] private MoneyWidget stars;
    [Authored] private Label title;
    [Authored] private Transform titleRoot;

    /// <summary>How much of the town stands.</summary>
    [Authored] private Slider progress;
    [Authored] private Label progressText;
    [Authored] private Button noThanksButton;

    /// <summary>Its two looks: who came from the menu declines what is offered, who has built or taken something goes on.</summary>
    [Authored] private SceneObject noThanks;
    [Authored] private SceneObject goingOn;
    [Authored] private CanvasGroup noThanksButtonRoot;
    [Authored] private CanvasGroup closeButtonRoot;
    [Authored] private CanvasRect decorRoot;
    [Authored] private float fromMenuToDecorDelay = 0.3f;
    [Authored] private float timerForFade = 1;
    [Authored] private float timerForNoThanks = 0.5f;
    [Authored] private float timerForAppearDecorCell = 0.2f;
    [Authored] private float timerBetweenAppearDecorCell = 0.1f;

    /// <summary>Something was built: the player goes on from here, he does not go back.</summary>
    private bool isFromBuilderState;
    private float decorHeight;

    protected override void Created()
    {
        base.Created();
        decorHeight = decorRoot.AnchoredPosition.Y;
        Builder.Events.OnExit += ForgetBuilding;
    }

    protected override void Destroyed()
    {
        Builder.Events.OnExit -= ForgetBuilding;
        base.Destroyed();
    }

    protected override void Enabled()
    {
        ShowWayOut(isFromBuilderState);
        Conceal(noThanksButtonRoot);
        (titleRoot.Owner.IsActive, progress.Owner.IsActive, stars.Owner.IsActive) = (false, false, false);
        base.Enabled();
        ParkDecor();
        noThanksButton.Clicked += CloseButton_OnClick;
        Builder.Events.TouchBegan += HideHeading;
        Builder.DecorEvents.DecorScrollRequest += DecorEventsOnDecorScrollRequest;
        Builder.DecorEvents.RewardedVideoSucceeded += DecorationTaken;
    }

    protected override void Disabled()
    {
        noThanksButton.Clicked -= CloseButton_OnClick;
        Builder.Events.TouchBegan -= HideHeading;
        Builder.DecorEvents.DecorScrollRequest -= DecorEventsOnDecorScrollRequest;
        Builder.DecorEvents.RewardedVideoSucceeded -= DecorationTaken;
        EndTutorial();
        base.Disabled();
    }

    /// <summary>Nobody has to press anything after a building: the town goes on by itself.</summary>
    protected override void ShowContinueButton()
    {
        isFromBuilderState = true;
        Builder.Events.ClickContinue();
        ParkDecor();
        At(fromMenuToDecorDelay, ShowWithFadeDecor);
    }

    protected override void BuilderEvents_OnCloseButtonRequested()
    {
        base.BuilderEvents_OnCloseButtonRequested();
        ShowHeading(Builder.UnlockService.GetNextUnlockPrice() < 0 ? CompleteTown : Town);
        ShowProgress();
        Conceal(closeButtonRoot);
        At(timerForNoThanks + timerForFade + CellsToMoveCount * timerBetweenAppearDecorCell, () => Reveal(closeButtonRoot));
    }

    protected override void BuilderEvents_OnItemUnlockPanelRequested(string itemId)
    {
        base.BuilderEvents_OnItemUnlockPanelRequested(itemId);
        ShowHeading(BuilderData.Instance.GetItemData(itemId).Title);
        stars.Initialize(currency.GetStars());
        stars.PopUp();
        if (player.WasBuilderTutorialCompleted || UnlockPanel.GetBelow<BuilderVariantCell>() is not { } first)
            return;
        player.WasBuilderTutorialCompleted = true;
        PlayTutorial(first.Transform, PanelComes, AboveLooks);
    }

    protected override void UnlockPanel_OnFinished(BuilderUnlockPanel panel)
    {
        base.UnlockPanel_OnFinished(panel);
        stars.SetValueWithBounce(currency.GetStars());
        HideHeading();
        Shrink(stars).Delayed(0.8f);
    }

    protected override void CloseButton_OnClick()
    {
        vibration.PlayVibration(HapticType.LightImpact);
        base.CloseButton_OnClick();
    }

    private void ShowHeading(string words)
    {
        title.Text = words;
        titleRoot.PopUp();
    }

    private void ShowProgress()
    {
        var order = BuilderData.Instance.ItemsUnlockOrder;
        int built = order.Count(static item => Builder.UnlockService.GetUnlockedVariantId(item.Id) is not null);
        (progress.Value, progressText.Text) = ((float)built / order.Length, $"{built}/{order.Length}");
        progress.PopUp(0.1f);
    }

    /// <summary>Whoever touches the town wants to see it.</summary>
    private void HideHeading()
    {
        Shrink(titleRoot);
        Shrink(progress);
    }

    private Tween Shrink(IPlaced thing)
    {
        Tweens.Kill(thing.Transform);
        return thing.ScaleTo(0, 0.15f, Ease.InCubic).Unscaled().EndsWith(this);
    }

    private void ForgetBuilding() => isFromBuilderState = false;

    private void DecorationTaken(BuilderDecorEvents.RewardedVideoSucceededInfo _) => ShowWayOut(isGoingOn: true);

    private void ShowWayOut(bool isGoingOn) => (noThanks.IsActive, goingOn.IsActive) = (!isGoingOn, isGoingOn);

    private void DecorEventsOnDecorScrollRequest() =>
        At(1, () =>
        {
            if (!isFromBuilderState)
                ShowWithFadeDecor();
            isFromBuilderState = false;
        });

    /// <summary>The strip comes up, and its cells jump out of it one after another.</summary>
    private void ShowWithFadeDecor()
    {
        // After a building there may be something else to show first, and a remote test may do without decorations.
        if (Builder.Mode != BuilderMode.FreeLook || !Builder.DecorService.HaveAvailableToUnlock || !Get<BuilderDecorations>()!.IsAbTestEnabled)
            return;
        At(timerForFade, () =>
        {
            decorRoot.SlideYTo(decorHeight, timerForAppearDecorCell, Ease.OutBack).Unscaled().EndsWith(this);
            int count = 0;
            var cells = DecorCells();
            foreach (var cell in cells.Take(CellsToMoveCount))
                cell.PopUp(timerBetweenAppearDecorCell * count++);
            // One hand at a time: the other one may still point at a building.
            if (!player.WasDecorTutorialCompleted && CustomPrefs.GetBool(PrefsKeys.Builder.FreeLookTutorialShowed))
            {
                PlayTutorial(cells[0].Transform, timerForAppearDecorCell + 1, AboveDecor);
                player.WasDecorTutorialCompleted = true;
            }
            At(timerBetweenAppearDecorCell * count, ShowNoThanksFade);
        });
    }

    private void ShowNoThanksFade() => At(timerForNoThanks, () => Reveal(noThanksButtonRoot));

    /// <summary>Below the picture, where it takes no touch from the town.</summary>
    private void ParkDecor()
    {
        Tweens.Kill(decorRoot);
        decorRoot.AnchoredPosition = decorRoot.AnchoredPosition with { Y = -decorRoot.Height };
    }

    private List<DecorCell> DecorCells()
    {
        var cells = new List<DecorCell>();
        decorRoot.GetBelow(cells, evenInactive: true);
        return cells;
    }

    /// <summary>What is not seen cannot be pressed by mistake.</summary>
    private static void Conceal(CanvasGroup group)
    {
        Tweens.Kill(group);
        (group.Alpha, group.IsInteractable) = (0, false);
    }

    private void Reveal(CanvasGroup group)
    {
        group.IsInteractable = true;
        group.FadeTo(1, timerForNoThanks).EndsWith(this);
    }

    private void At(float seconds, Action action) => Tween.After(seconds, action).Unscaled(false).For(this).EndsWith(this);
}
