using Kvor.Services;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>The game's shelf: it comes and goes behind a wave, and a light looks for what was bought.</summary>
public sealed class CustomGalleryScreenBase : GalleryScreenBase
{
    /// <summary>The light rests on each cell a little longer than on the one before: all of it takes 1.2 seconds.</summary>
    private const int LightSteps = 9;
    private const float ShortestStep = 0.05f;
    private const float Slower = 0.2f;

    /// <summary>Sooner a press is the second one of a double click.</summary>
    private const float HurrySeconds = 0.35f;

    /// <summary>Seconds between two calls from tabs in which something can be bought.</summary>
    private const float CallPause = 1.8f;

    [Service] private ISoundsService sounds;

    /// <summary>Lies over the price while the player cannot pay it.</summary>
    [Authored] private Button tooDear;

    /// <summary>On it, as long as the player's coins have come towards the price.</summary>
    [Authored] private Image saved;

    /// <summary>In place of the price, where the player has bought everything.</summary>
    [Authored] private SceneObject soldOut;

    private Sequence? search;

    /// <summary>Ends the search.</summary>
    private Action? found;
    private double searchBegan;
    private bool wasHeld;
    private int lastCall;

    protected override void OnShow()
    {
        RandomRewardButton.Clicked += OnRandomRewardButtonClick;
        tooDear.Clicked += ShakePurse;
        new Sequence().Wait(CallPause).Then(LetTabCall).Loops().Unscaled().For(this).EndsWith(this);
        base.OnShow();
    }

    protected override void OnHide()
    {
        RandomRewardButton.Clicked -= OnRandomRewardButtonClick;
        tooDear.Clicked -= ShakePurse;
        base.OnHide();
    }

    /// <summary>Whoever cannot wait touches anything.</summary>
    protected override void Update()
    {
        if (search.IsActive && Pointer.WasHeld && !wasHeld && Time.UnscaledNow - searchBegan > HurrySeconds)
        {
            // Not completed: all cells would be lit at once.
            search.Kill();
            found?.Invoke();
        }
        wasHeld = Pointer.WasHeld;
    }

    protected override void OnTabChanged(int index, bool forceRefresh)
    {
        base.OnTabChanged(index, forceRefresh);
        Tabs[index].Get<Animator>()?.SetTrigger("choose");
    }

    protected override void CheckButtons()
    {
        base.CheckButtons();
        saved.FillAmount = SavedShare;
        soldOut.IsActive = IsSoldOut;
        RandomRewardButton.Owner.IsActive = !soldOut.IsActive;
    }

    protected override void OnCloseButtonClick() => CustomFade.Cover(CustomFade.FadeType.WaveFade, base.OnCloseButtonClick);

    protected override void CreatePopupUnlock(IScreenSettings settings)
    {
        // Another shelf would get what was bought on this one.
        IsInteractable = false;
        searchBegan = Time.UnscaledNow;
        var cells = ShowClosedCells();
        search = new Sequence();
        for (int i = 1; i <= LightSteps; i++)
        {
            // The first one is what was bought, and the last to be lit.
            var cell = cells[(LightSteps - i) % cells.Count];
            float done = (float)i / LightSteps;
            search.Then(() => Light(cell)).Wait(ShortestStep + Slower * done * done);
        }
        found = () => CustomFade.Cover(CustomFade.FadeType.DefaultFade, () =>
        {
            IsInteractable = true;
            base.CreatePopupUnlock(settings);
        });
        search.Unscaled().For(this).EndsWith(this).OnComplete(found);
    }

    /// <summary>The next one after the last, but for the one that is open.</summary>
    private void LetTabCall()
    {
        for (int i = 0; i < Tabs.Length; i++)
        {
            lastCall = (lastCall + 1) % Tabs.Length;
            if (Tabs[lastCall].IsOn || !CanBuyIn(lastCall))
                continue;
            Tabs[lastCall].Get<Animator>()?.SetTrigger("call");
            return;
        }
    }

    private void Light(GalleryItem cell)
    {
        cell.Flash();
        sounds.Play("pop");
    }

    private void ShakePurse()
    {
        if (!search.IsActive)
            Animator?.SetTrigger("dear");
    }
}
