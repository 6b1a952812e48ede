using Modules.UiKit;

namespace Modules.Builder;

/// <summary>What lies over the town: the looks of a new building, the decorations, and the ways out.</summary>
public class BuilderScreen : UiScreen
{
    private const float FadeSeconds = 0.3f;

    [Authored] private CanvasGroup continueButtonCanvasGroup;
    [Authored] private Button continueButton;
    [Authored] private Button closeButton;
    [Authored] private BuilderUnlockPanel unlockPanel;

    /// <summary>The template of what tells about a new trophy.</summary>
    [field: Authored] public NewTrophyUnlockPanel NewTrophyUnlockPanel { get; }

    /// <summary>First the trophy is looked at.</summary>
    protected override Button? BackButton => GetBelow<NewTrophyUnlockPanel>()?.ContinueButton ?? closeButton;

    protected static IBuilderService Builder => BuilderService.Service!;

    protected BuilderUnlockPanel UnlockPanel => unlockPanel;

    protected override void Created()
    {
        base.Created();
        HideButtons();
        unlockPanel.Hide(isAnimated: false);
    }

    protected override void Enabled()
    {
        base.Enabled();
        continueButton.Clicked += ContinueButton_OnClick;
        closeButton.Clicked += CloseButton_OnClick;
        unlockPanel.Finished += UnlockPanel_OnFinished;
        Builder.Events.ContinueButtonRequested += BuilderEvents_OnContinueButtonRequested;
        Builder.Events.CloseButtonRequested += BuilderEvents_OnCloseButtonRequested;
        Builder.Events.ItemUnlockPanelRequested += BuilderEvents_OnItemUnlockPanelRequested;
        HideButtons();
        // Whoever was called away in the middle of his choice finds it again when its turn comes.
        unlockPanel.Hide(isAnimated: false);
        Get<BuilderDecorations>()!.SetActive(Builder.Mode == BuilderMode.FreeLook);
    }

    protected override void Disabled()
    {
        continueButton.Clicked -= ContinueButton_OnClick;
        closeButton.Clicked -= CloseButton_OnClick;
        unlockPanel.Finished -= UnlockPanel_OnFinished;
        Builder.Events.ContinueButtonRequested -= BuilderEvents_OnContinueButtonRequested;
        Builder.Events.CloseButtonRequested -= BuilderEvents_OnCloseButtonRequested;
        Builder.Events.ItemUnlockPanelRequested -= BuilderEvents_OnItemUnlockPanelRequested;
        base.Disabled();
    }

    protected virtual void ShowContinueButton()
    {
        continueButtonCanvasGroup.Owner.IsActive = true;
        continueButtonCanvasGroup.Alpha = 0;
        continueButtonCanvasGroup.FadeTo(1, FadeSeconds).EndsWith(this);
    }

    protected virtual void BuilderEvents_OnCloseButtonRequested()
    {
        HideButtons();
        closeButton.Owner.IsActive = true;
    }

    protected virtual void BuilderEvents_OnItemUnlockPanelRequested(string itemId)
    {
        unlockPanel.Show();
        unlockPanel.SetItemId(itemId);
    }

    protected virtual void UnlockPanel_OnFinished(BuilderUnlockPanel panel) => panel.Hide(isAnimated: true);

    protected virtual void CloseButton_OnClick() => Builder.Events.ClickClose();

    private void BuilderEvents_OnContinueButtonRequested()
    {
        closeButton.Owner.IsActive = false;
        ShowContinueButton();
    }

    private void ContinueButton_OnClick()
    {
        HideButtons();
        Builder.Events.ClickContinue();
    }

    private void HideButtons()
    {
        Tweens.Kill(continueButtonCanvasGroup);
        continueButtonCanvasGroup.Owner.IsActive = false;
        closeButton.Owner.IsActive = false;
    }
}
