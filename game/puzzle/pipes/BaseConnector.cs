using Quellan.Data;

namespace Quellan.Pipes;

/// <summary>A mouth of a pipe or hose, where another one can join.</summary>
public class BaseConnector : Component
{
    private static readonly int mainTexture = Shader.Property("_MainTex");

    [Authored] private LiquidType liquidType;
    [Authored] private bool isEffectEnabled = true;

    /// <summary>The root of what is seen of it.</summary>
    [Authored] private Transform? connectorTransform;

    private bool isConnected;
    private bool isBlockedByObject;
    private ConnectorEffectType connectorType;

    /// <summary>The order is part of stored levels.</summary>
    public enum LiquidType
    {
        None = 0,
        Water = 1,
        Acid = 2,
        Fire = 3,
        Foam = 4,
        Petrol = 5,
        Waste = 6,
        Money = 7,
    }

    /// <summary>It joined another connector: the hose end that did it (none for a rigid joint), and the other side.</summary>
    public event Action<HoseConnector?, BaseConnector>? OnConnectedToAnotherPipeUpdate;

    /// <summary>It left another connector: itself, and the other side.</summary>
    public event Action<BaseConnector, BaseConnector>? OnDisconnectedFromAnotherPipeUpdate;

    public virtual bool IsConnected
    {
        get => isConnected;
        set => isConnected = value;
    }

    /// <summary>What stands in this mouth now.</summary>
    public virtual LiquidType Liquid
    {
        get => liquidType;
        set => liquidType = value;
    }

    public virtual ConnectorEffectType ConnectorType
    {
        get => connectorType;
        set => connectorType = value;
    }

    /// <summary>Mud or another obstacle covers it.</summary>
    public virtual bool IsBlockedByObject
    {
        get => isBlockedByObject;
        set => isBlockedByObject = value;
    }

    /// <summary>Liquid is seen pouring out of it.</summary>
    public bool IsPouring { get; set; }

    /// <summary>Without it nothing is ever seen pouring here.</summary>
    public bool IsEffectEnabled
    {
        get => isEffectEnabled;
        set => isEffectEnabled = value;
    }

    public bool IsInitialized { get; protected set; }

    protected Transform? ConnectorTransform
    {
        get => connectorTransform;
        set => connectorTransform = value;
    }

    /// <summary>Called for all connectors of a segment when its network is put together.</summary>
    public virtual void Initialize() => IsInitialized = true;

    /// <summary>Whatever it is painted with, a plugged end keeps the look of one.</summary>
    public void SetLockedConnectorState()
    {
        if (isConnected && DataHub.Instance.HoseData.AtlassForConnected is { } atlas)
            connectorTransform?.GetBelow<Renderer>()?.Material?.Properties.Set(mainTexture, atlas);
    }

    protected void RaiseConnected(HoseConnector? hose, BaseConnector other) => OnConnectedToAnotherPipeUpdate.Raise(hose, other);

    protected void RaiseDisconnected(BaseConnector other) => OnDisconnectedFromAnotherPipeUpdate.Raise(this, other);
}
