using Kvor.Services;
using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

namespace Tests.Game;

/// <summary>Where the asset services look, told by what they miss in an empty folder.</summary>
public sealed class AssetPathsTest : IDisposable
{
    private readonly ContentFixture content = new();
    private readonly List<string> missed = [];

    public AssetPathsTest() => AssetServiceBase.Missed += Note;

    [Fact]
    public void Names_of_values_lead_to_the_files()
    {
        var assets = ServicesHub.Instance.AssetServices;
        var effects = assets.VFXService;
        effects.LoadWaterEffect(LiquidType.None, ConnectorEffectType.Hose);
        effects.LoadWaterEffect(LiquidType.Water, ConnectorEffectType.Hose);
        effects.LoadFinalCharacterEffect(LiquidType.None);
        effects.LoadConnectEffect(LiquidType.None);
        effects.LoadConnectEffect(LiquidType.Acid);
        effects.LoadSegemntScreenEffect(LiquidType.None, segmentIndex: 0);
        assets.Popups.Load(PopupType.Settings);
        assets.Shop.LoadIcon(new InventoryItem(InventoryItemType.Pet, PetType.Owl, isTaken: false));
        assets.Shop.LoadUnknownSkin(InventoryItemType.Connector, "Cake");
        Assert.Equal(
            [
                "Prefabs/VFX/InGame/VFX_Hose_Water",
                "Prefabs/VFX/InGame/VFX_Final_Bubbles",
                "Prefabs/VFX/InGame/ConnectEffects/VFX_PipeConnect_Empty",
                "Prefabs/VFX/InGame/ConnectEffects/VFX_PipeConnect_Acid",
                "Prefabs/VFX/InGame/Other/VFX_Emotion_Fire",
                "Prefabs/Gui/Popups/Gui_Popups_Settings",
                "Textures/Shop/Shop_Icons_Pet_Owl",
                "Textures/Result/Result_Icons_Connector_Cake",
            ],
            missed
        );
        Assert.Equal("Prefabs/Gui/Screens/Menu/Gui_Screens_Menu_LobbyUnlockedPanel", Paths.Screens.LobbyUnlockedPanel);
        Assert.Equal("Prefabs/VFX/Lobby/VFX_Lobby_Item_Spawn_tent", Paths.Vfx.GetLobbyItemSpawn("tent"));
    }

    [Fact]
    public void Pets_come_as_copies_and_other_skins_as_templates()
    {
        content.Write("Prefabs/Gui/Rewards/Pets/Gui_Pet_Parrot.yaml", "at: [0, 1]");
        content.Write("Prefabs/Gui/Rewards/Plumbers/Gui_Plumber_Clown.yaml", "at: [0, 1]");
        var assets = ServicesHub.Instance.AssetServices;
        var cage = new SceneObject("cage").Transform;
        var clown = assets.PlumberSkinAssetService.InstantiateSkin(PlumberSkinType.Clown, cage);
        Assert.Same(clown, assets.PlumberSkinAssetService.InstantiateSkin(PlumberSkinType.Clown, cage));
        var parrot = assets.PetSkinAssetService.InstantiateSkin(PetType.Parrot, cage);
        Assert.Same(cage, parrot!.Transform.Parent);
        Assert.Equal(1, cage.ChildCount);
    }

    public void Dispose()
    {
        AssetServiceBase.Missed -= Note;
        content.Dispose();
    }

    private void Note(string path, Type kind) => missed.Add(path);
}
