namespace Modules.UiKit;

/// <summary>A thing on the shelf: closed, owned or worn.</summary>
public sealed partial class GalleryItem : Component, IPointerClick
{
    private static readonly int open = Animator.Parameter("open");
    private static readonly int wear = Animator.Parameter("wear");
    private static readonly int closed = Animator.Parameter("closed");
    private static readonly int light = Animator.Parameter("light");

    [Authored] private Image icon;
    [Authored] private GalleryItemState itemState;
    [Authored] private SceneObject newItemIndicator;
    [Authored] private UiSoundPlayer? unlockSoundPlayer;
    [Authored] private UiSoundPlayer? selectedSoundPlayer;
    [Authored] private ParticleEffect? confettiFX;

    private bool isClikable;
    private Action<GalleryItem>? onSelected;
    private GalleryItemData data = new();
    private Sprite? temporalSprite;

    public bool IsAvailable => itemState.IsAvailable;

    /// <summary>Something waits there that the player does not have. Other places stay empty for ever.</summary>
    public bool IsClosed => !IsAvailable && !data.isTemporal && Owner.IsActive;

    public bool IsSelected
    {
        set
        {
            itemState.IsSelected = value;
            itemState.Refresh();
            if (value)
                onSelected?.Invoke(this);
        }
    }

    /// <param name="temporalSprite">What a place shows that stays empty.</param>
    public void Initialize(GalleryItemData data, Action<GalleryItem> onSelectedCallback, Sprite? temporalSprite)
    {
        (this.data, this.temporalSprite, onSelected, isClikable) = (data, temporalSprite, onSelectedCallback, data.isSelectable);
        (itemState.IsPremium, itemState.IsAvailable, itemState.IsAwaited) = (data.isPremium, data.isOpened, false);
        icon.Owner.IsActive = newItemIndicator.IsActive = false;
        itemState.IsSelected = data.isSelected;
        itemState.Refresh();
    }

    /// <summary>Turns round, and the player owns and wears it.</summary>
    public void Open()
    {
        itemState.IsAvailable = true;
        IsSelected = true;
        Get<Animator>()?.SetTrigger(open);
        unlockSoundPlayer?.Play();
        confettiFX?.Play();
        LoadIcon();
        ShowNewIndicator();
    }

    /// <summary>A light runs over it.</summary>
    public void Flash() => Get<Animator>()?.SetTrigger(light);

    public void ShowNewIndicator() => newItemIndicator.IsActive = true;

    /// <summary>Called when the cell pops in: nine photographs in one frame would be seen as a stutter.</summary>
    public void LoadIcon()
    {
        // A closed thing shows its outline.
        if (!IsAvailable)
            itemState.SetClosedSprite(temporalSprite ?? data.reward?.InactiveIcon);
        else if (data.reward?.Icon is { } picture)
            Show(picture);
    }

    private void Show(Sprite picture)
    {
        icon.Sprite = picture;
        icon.Owner.IsActive = true;
        itemState.IsAwaited = picture.IsAwaited;
        itemState.Refresh();
    }

    void IPointerClick.PointerClick(PointerEvent pointer)
    {
        if (!CanvasGroup.AllowsInteraction(Transform))
            return;
        var animator = Get<Animator>();
        if (!IsAvailable || !isClikable)
        {
            animator?.SetTrigger(closed);
            return;
        }
        IsSelected = true;
        animator?.SetTrigger(wear);
        selectedSoundPlayer?.Play();
        newItemIndicator.IsActive = false;
    }

    protected override void Update()
    {
        if (!itemState.IsAwaited || icon.Sprite is { IsAwaited: true })
            return;
        itemState.IsAwaited = false;
        itemState.Refresh();
    }

    protected override void Destroyed() => Tweens.Kill(Transform);
}
