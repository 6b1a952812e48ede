using Quellan.Data;
using Quellan.Pipes;
using LiquidType = Quellan.Pipes.BaseConnector.LiquidType;

namespace Kvor.Services;

/// <summary>Asks for everything whose path is built from a value's name, as the game does when its moment comes.</summary>
internal sealed class AssetPathsRule : ContentRule
{
    public override IEnumerable<string> FindFaults()
    {
        if (!GameContent.IsThere)
            return [];
        var faults = new List<string>();
        AssetServiceBase.Missed += Note;
        try
        {
            var assets = new AssetServices();
            AskForEffects(assets.VFXService);
            AskForSkins(assets);
            // The only other one is the daily reward, and nothing opens it.
            assets.Popups.Load(PopupType.Settings);
            foreach (var trophy in Named<TrophyType>())
                foreach (int level in Paths.Trophies.TrophyLevels.Keys)
                    assets.Popups.LoadTemplate(Paths.Trophies.GetObjectPath(trophy, level));
        }
        finally
        {
            AssetServiceBase.Missed -= Note;
        }
        return faults.Distinct();

        void Note(string path, Type kind)
        {
            if (Assets.FindFault(path, kind) is { } fault)
                faults.Add($"{fault} Code asks for it by the name of a value.");
        }
    }

    private static void AskForEffects(VFXAssetService effects)
    {
        foreach (var liquid in Enum.GetValues<LiquidType>())
        {
            effects.LoadFinalCharacterEffect(liquid);
            effects.LoadConnectEffect(liquid);
            effects.LoadLiquidIcon(liquid);
            if (liquid == LiquidType.None || LiquidInfo.Of(liquid).Feeling != LiquidFeeling.None)
                effects.LoadSegemntScreenEffect(liquid, segmentIndex: 0);
            foreach (var end in Named<ConnectorEffectType>())
                effects.LoadWaterEffect(liquid, end);
        }
        foreach (var effect in Named<VFXEffectType>())
            if (effect == VFXEffectType.Ui_Hammers)
                effects.LoadUiVFXEffect(effect);
            else
                effects.LoadVFXEffect(effect);
        effects.LoadVFXLiquidContainer();
    }

    private static void AskForSkins(AssetServices assets)
    {
        foreach (var plumber in Named<PlumberSkinType>())
        {
            assets.PlumberSkinAssetService.InstantiateSkin(plumber, parent: null);
            assets.PlumberSkinAssetService.MetaPlumberSkinType(plumber);
            AskForPictures(InventoryItemType.Plumber, plumber);
        }
        foreach (var connector in Named<ConnectorType>())
        {
            assets.ConnectorSkinAssetService.InstantiateSkin(connector, parent: null);
            AskForPictures(InventoryItemType.Connector, connector);
        }
        foreach (var pet in Named<PetType>())
        {
            assets.PetSkinAssetService.LoadTemplate(Paths.Skins.GetPetSkin(pet));
            AskForPictures(InventoryItemType.Pet, pet);
        }

        void AskForPictures(InventoryItemType kind, Enum skin)
        {
            assets.Shop.LoadSkin(kind, $"{skin}");
            assets.Shop.LoadUnknownSkin(kind, $"{skin}");
        }
    }

    /// <summary>All values but "none".</summary>
    private static IEnumerable<T> Named<T>()
        where T : struct, Enum => Enum.GetValues<T>().Skip(1);
}
