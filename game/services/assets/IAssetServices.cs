namespace Kvor.Services;

/// <summary>Templates and pictures by what they show: <c>assets.VFXService.LoadLiquidIcon(LiquidType.Water)</c>.</summary>
public interface IAssetServices
{
    PopupAssetService Popups { get; }
    ShopAssetService Shop { get; }
    PlumberSkinAssetService PlumberSkinAssetService { get; }
    ConnectorSkinAssetService ConnectorSkinAssetService { get; }
    PetSkinAssetService PetSkinAssetService { get; }
    VFXAssetService VFXService { get; }

    /// <summary>Lets go of what was pooled.</summary>
    void Clean();
}

/// <inheritdoc/>
public sealed class AssetServices : IAssetServices
{
    // The engine keeps what it has loaded: the services need no pool of their own.
    private readonly TemplatePool pool = new();

    public PopupAssetService Popups { get; } = new();
    public ShopAssetService Shop { get; } = new();
    public PlumberSkinAssetService PlumberSkinAssetService { get; } = new();
    public ConnectorSkinAssetService ConnectorSkinAssetService { get; } = new();
    public PetSkinAssetService PetSkinAssetService { get; } = new();
    public VFXAssetService VFXService { get; } = new();

    public void Clean() => pool.UnloadAll();
}
