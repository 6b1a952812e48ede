using Kvor.Services;
using Modules.UiKit;
using Quellan.Cameras;
using Quellan.Game;

namespace Kvor.Gui;

/// <summary>How a kind of things is presented.</summary>
/// <param name="cameraDistance">Before the game's camera.</param>
/// <param name="runtimeAnimatorController">How it moves there.</param>
/// <param name="vfx">What goes off below it.</param>
public sealed record ItemUnlockTypeSettings(float cameraDistance, AnimatorController runtimeAnimatorController, string vfx = "Effects/Stars", float scale = 1);

/// <summary>Something new, as the older result shows it: in the world itself, before everything else.</summary>
public sealed class NewItemUnlockPanelOld : Component
{
    [Authored] private Dictionary<InventoryItemType, ItemUnlockTypeSettings> appearSettings;
    [Authored] private Label headerName;
    [Authored] private Button closeButton;

    [Service] private IAssetServices assets;
    [Service] private ISoundsService soundsService;

    private ItemUnlockObjectFactory objectFactory = null!;
    private Transform cameraTransform = null!;
    private ScreenAnimations screenAnimations = null!;
    private SceneObject? itemObjectRoot;
    private LateGeometryRenderer? lateGeometryRenderer;

    public event Action<NewItemUnlockPanelOld>? PrepareClose;

    /// <param name="itemEnum">What it will present.</param>
    public static NewItemUnlockPanelOld Create(object? itemEnum)
    {
        if (itemEnum is not Enum)
            throw new ArgumentOutOfRangeException(nameof(itemEnum), itemEnum, "Only skins can be presented.");
        return Assets.Load<NewItemUnlockPanelOld>(Paths.Screens.NewItemUnlockPanel)!.Copy(UiManager.Instance!.PopupManager.ActiveItemsRoot);
    }

    /// <summary>Shows a skin the way its kind is shown.</summary>
    public void Present(InventoryItem item)
    {
        headerName.Text = CustomContentDatabase.Service.Find(item)?.DisplayName.ToUpperInvariant() ?? headerName.Text;
        var settings = appearSettings[item.ItemType];
        var model = objectFactory.SpawnByEnumType(item.AsEnum()) ?? throw new InvalidOperationException($"There is no model of {item.AsEnum()}.");
        if (model.IsTemplate)
            model = model.Copy();
        model.Transform.LocalScale = new Vector3(settings.scale);
        InitializeCommon(objectFactory.CreateMeshCenterWrapper(model), settings, settings.vfx);
    }

    public void InitializeCommon(ItemUnlockObject itemObject, ItemUnlockTypeSettings settings, string vfxPath)
    {
        var wrapper = itemObject.wrapperObject;
        wrapper.Transform.Position = cameraTransform.Position + cameraTransform.Forward * settings.cameraDistance;
        wrapper.Transform.Rotation = cameraTransform.Rotation;

        itemObjectRoot = new SceneObject(wrapper.Name + "_root", GameManager.Instance!.GameRoot);
        (itemObjectRoot.Transform.Position, itemObjectRoot.Transform.Rotation) = (wrapper.Transform.Position, wrapper.Transform.Rotation);
        if (Assets.Load<SceneObject>(vfxPath)?.Copy(itemObjectRoot.Transform) is { } effect)
            effect.Transform.LocalPosition = itemObject.bottomLocalPosition;

        var moved = new SceneObject(wrapper.Name + "_animation_root", itemObjectRoot.Transform);
        wrapper.Transform.SetParent(moved.Transform);
        var animator = moved.Add<Animator>();
        animator.Controller = settings.runtimeAnimatorController;
        animator.Advance(0);

        lateGeometryRenderer = LateGeometryRenderer.Create(itemObjectRoot);
        lateGeometryRenderer.Transform.SetParent(GameManager.Instance!.GameRoot);
        itemObjectRoot.IsActive = false;
        screenAnimations.Show(null);
    }

    /// <summary>It has arrived. Called by the clip that shows the panel.</summary>
    public void Animator_OnItemShow_Internal()
    {
        itemObjectRoot?.IsActive = true;
        soundsService.Play("unlocked_new_item");
        closeButton.IsInteractable = true;
    }

    protected override void Created()
    {
        objectFactory = new ItemUnlockObjectFactory(assets);
        cameraTransform = GameManager.Instance!.GameCamera.GetOrAddShakesContainer().ShakesRoot;
        screenAnimations = Get<ScreenAnimations>() ?? throw new InvalidOperationException($"{this} needs ScreenAnimations beside it.");
        closeButton.IsInteractable = false;
    }

    protected override void Enabled() => closeButton.Clicked += Close;

    protected override void Disabled() => closeButton.Clicked -= Close;

    protected override void Destroyed()
    {
        itemObjectRoot.OrNone()?.Destroy();
        lateGeometryRenderer.OrNone()?.Owner.Destroy();
    }

    private void Close()
    {
        closeButton.IsInteractable = false;
        itemObjectRoot?.IsActive = false;
        screenAnimations.Hide(_ =>
        {
            PrepareClose.Raise(this);
            Owner.Destroy();
        });
    }
}
