using Kvor.Services;
using Quellan.Data;

namespace Quellan.Pipes;

/// <summary>What hose ends look like: the player's own choice, and the plain one where an end starts in its socket.</summary>
public partial class Pipe
{
    /// <summary>Gives hose ends their skins. With <paramref name="lockedCheck"/> only those that start in a socket get another one, the plain.</summary>
    public void SpawnHoseConnectors(bool lockedCheck)
    {
        foreach (var slot in conections)
        {
            if (slot.GetBelow<HoseConnector>(evenInactive: true) is not { } end || end.IsConnected != lockedCheck)
                continue;
            var connectors = DataHub.Instance.Connectors;
            var skin = lockedCheck ? ConnectorType.Default : player.Skins.Connector;
            var template =
                end.IsMovableConnector && !lockedCheck
                    ? connectors.GetMovableTemplateByType(skin)
                    : connectors.GetStaticTemplateByType(skin);
            if (template is null)
                continue;
            if (lockedCheck || end.Owner.IsActive)
                RemoveSkin(end);
            var worn = template.Copy(end.Transform);
            end.SetMeshTransform(worn.Transform, worn.GetBelow<HoseConnectorTweener>());
        }
    }

    private static void RemoveSkin(HoseConnector end)
    {
        // A renderer may stand deeper, but never on the end itself.
        var skin = end.GetBelow<MeshRenderer>()?.Transform;
        while (skin is not null && skin.Parent != end.Transform)
            skin = skin.Parent;
        skin?.Owner.DestroyNow();
    }
}
