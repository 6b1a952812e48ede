using Quellan.Data;

namespace Quellan.Pipes;

/// <summary>The model of a hose end. It knows how much of it stands out of a socket.</summary>
public sealed class HoseConnectorMesh : Component
{
    [Authored] private bool shouldUseCustomHeight;
    [Authored] private float connectorHeight = 0.4f;

    public float ConnectorHeight => shouldUseCustomHeight ? connectorHeight : DataHub.Instance.HoseData.ConnectorDefaultHeight;
}
