namespace Modules.UiKit;

public sealed partial class GalleryItem
{
    public enum GroupTypes
    {
        Default = 0,
        Premium = 2,
    }

    public enum ElementTypes
    {
        Closed = 0,
        Opened = 1,
        Selected = 2,
    }

    public sealed record VisualElement(ElementTypes ElementType, SceneObject VElement)
    {
        public void SetActiveElement(bool isActive) => VElement.IsActive = isActive;
    }

    public sealed record VisualElementGroup(GroupTypes GroupTypes, List<VisualElement> GroupVisualElements);

    /// <summary>Which of its looks a cell has now.</summary>
    public sealed class GalleryItemState
    {
        [Authored] private List<VisualElementGroup> groups = [];

        private Image? closedBackgroundImage;
        private Sprite? originClosedSprite;

        public bool IsAvailable { get; set; }

        public bool IsSelected { get; set; }

        public bool IsPremium { get; set; }

        /// <summary>Its picture is still being taken: until then the cell stays dark, not bright and empty.</summary>
        public bool IsAwaited { get; set; }

        /// <summary>Another picture for a closed cell; none brings its own back.</summary>
        public void SetClosedSprite(Sprite? sprite)
        {
            if (closedBackgroundImage is null)
            {
                closedBackgroundImage = groups
                    .Find(static group => group.GroupTypes == GroupTypes.Default)
                    ?.GroupVisualElements.Find(static element => element.ElementType == ElementTypes.Closed)
                    ?.VElement.Get<Image>();
                originClosedSprite = closedBackgroundImage?.Sprite;
            }
            if (closedBackgroundImage is not null)
                closedBackgroundImage.Sprite = sprite ?? originClosedSprite;
        }

        public void Refresh()
        {
            foreach (var group in groups)
                foreach (var element in group.GroupVisualElements)
                    element.SetActiveElement(IsShown(group.GroupTypes, element.ElementType));
        }

        private bool IsShown(GroupTypes group, ElementTypes element) =>
            !IsAwaited
            && (group, element) switch
            {
                (GroupTypes.Default, ElementTypes.Closed) => !IsAvailable,
                (GroupTypes.Default, ElementTypes.Opened) => IsAvailable,
                (GroupTypes.Default, ElementTypes.Selected) => IsSelected && !IsPremium,
                (GroupTypes.Premium, ElementTypes.Opened) => IsPremium,
                (GroupTypes.Premium, ElementTypes.Selected) => IsSelected && IsPremium,
                _ => false,
            };
    }
}
