namespace Modules.UiKit;

public partial class SettingsPopupBase
{
    /// <summary>A button that may be missing, together with what holds it.</summary>
    public sealed class ButtonWithRoot
    {
        [Authored] private Button? button;
        [Authored] private SceneObject? root;

        public Button? Button => button;

        public SceneObject? Root => root;

        private bool IsSet =>
            button is null == root is null ? button is not null : throw new InvalidOperationException("Set or unset both button and root");

        public void AddListenerIfSet(Action callback)
        {
            if (IsSet)
                button!.Clicked += callback;
        }

        public void RemoveListenerIfSet(Action callback)
        {
            if (IsSet)
                button!.Clicked -= callback;
        }

        public void SetActiveIfSet(bool isActive)
        {
            if (IsSet)
                root!.IsActive = isActive;
        }
    }
}
