namespace Kvor.Services;

public sealed class PlumberSkinAssetService : AssetServiceBase
{
    private const string MetaCharacterPrefix = "MetaCharacters/";

    /// <summary>The template itself: whoever shows it makes the copy.</summary>
    public SceneObject? InstantiateSkin(PlumberSkinType type, Transform? parent) => LoadTemplate(Paths.Skins.GetPlumberSkin(Skins.Known(type)));

    /// <summary>The plumber as the screens around the levels show them.</summary>
    public SceneObject? MetaPlumberSkinType(PlumberSkinType type) => LoadTemplate(TemplatesRoot + MetaCharacterPrefix + Skins.Known(type));
}

public sealed class ConnectorSkinAssetService : AssetServiceBase
{
    /// <inheritdoc cref="PlumberSkinAssetService.InstantiateSkin"/>
    public SceneObject? InstantiateSkin(ConnectorType type, Transform? parent) => LoadTemplate(Paths.Skins.GetConnectorSkin(Skins.Known(type)));
}

public sealed class PetSkinAssetService : AssetServiceBase
{
    /// <summary>A new pet under the parent.</summary>
    public SceneObject? InstantiateSkin(PetType type, Transform? parent) => LoadTemplate(Paths.Skins.GetPetSkin(type))?.Copy(parent);
}
