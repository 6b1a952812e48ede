using Kvor.Services;

namespace Quellan.Data;

/// <summary>The models of all hose ends: those in the player's hand, and those that stay where they are.</summary>
public sealed class ConnectorsData : Asset
{
    [Authored] private Dictionary<ConnectorType, AssetLinkWrapper> connectorsMovable = [];
    [Authored] private Dictionary<ConnectorType, AssetLinkWrapper> connectorsStatic = [];

    public SceneObject? GetMovableTemplateByType(ConnectorType type) => Find(connectorsMovable, Skins.Known(type));

    public SceneObject? GetStaticTemplateByType(ConnectorType type) => Find(connectorsStatic, Skins.Known(type));

    private static SceneObject? Find(Dictionary<ConnectorType, AssetLinkWrapper> table, ConnectorType type)
    {
        if (table.TryGetValue(type, out var wrapper))
            return wrapper.link.GetAsset() as SceneObject;
        Log.Error($"connector {type} not presented in data");
        return null;
    }
}
