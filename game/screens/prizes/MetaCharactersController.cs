using Kvor.Services;
using Modules.Builder;

namespace Kvor.Gui;

/// <summary>The player's plumber on a screen, always in the clothes that he has chosen.</summary>
public sealed class MetaCharactersController : Component
{
    public enum MetaType
    {
        None = 0,
        ThreeItemsShop = 1,
        PowerMeter = 2,
    }

    [Service] private IPlayerDataService player;
    [Service] private IAssetServices assets;

    [Authored] private MetaType currentMetaType;
    [Authored] private Dictionary<MetaType, AnimatorController> controllers = [];
    [Authored] private Dictionary<MetaType, float> sizes = new() { [MetaType.ThreeItemsShop] = 0.13f, [MetaType.PowerMeter] = 95 };

    private SceneObject? currentPlayerObject;
    private PlumberSkinType currentSkinType;

    public Animator? CurrentAnimator
    {
        get
        {
            if (!currentPlayerObject.Exists())
                SpawnCharacter();
            return currentPlayerObject?.Get<Animator>();
        }
    }

    /// <returns>Whether he has changed.</returns>
    public bool SpawnCharacter()
    {
        var skin = player.Skins.PlumberSkin;
        if (skin == currentSkinType || assets.PlumberSkinAssetService.MetaPlumberSkinType(skin) is not { } template)
            return false;
        currentPlayerObject.OrNone()?.Destroy();
        currentSkinType = skin;
        currentPlayerObject = template.Copy(Transform);
        currentPlayerObject.Transform.LocalScale = new Vector3(sizes[currentMetaType]);
        currentPlayerObject.SetLayerBelow(Owner.Layer);
        (currentPlayerObject.Get<Animator>() ?? currentPlayerObject.Add<Animator>()).Controller = controllers[currentMetaType];
        currentPlayerObject.Add<JudgeAnimationEventSilencer>();
        currentPlayerObject.GetBelow<HammerHandler>(evenInactive: true)?.SetHammerState(currentMetaType == MetaType.PowerMeter);
        return true;
    }

    protected override void Enabled() => SpawnCharacter();
}
