namespace Kvor.Services;

/// <summary>The layers that the game knows by name.</summary>
public static class LayerManager
{
    public const string Default = "Default";
    public const string Ui = "UI";
    public const string LateGeometry = "LateGeometry";
    public const string HoseMovement = "HoseMovement";
    public const string ValveMovement = "ValveMovement";
    public const string PinMovement = "PinMovement";
    public const string HoseCollider = "HoseCollider";
    public const string MudPhysics = "Physics_Mud";
    public const string MudBorder = "MudBorder";
    public const string Water = "Water";
    public const string Sand = "Sand";

    public static readonly int DefaultLayer = Layers.Find(Default);
    public static readonly int UiLayer = Layers.Find(Ui);
    public static readonly int LateGeometryLayer = Layers.Find(LateGeometry);
    public static readonly int HoseMovementLayer = Layers.Find(HoseMovement);
    public static readonly int ValveMovementLayer = Layers.Find(ValveMovement);
    public static readonly int PinMovementLayer = Layers.Find(PinMovement);
    public static readonly int HoseColliderLayer = Layers.Find(HoseCollider);
    public static readonly int MudPhysicsLayer = Layers.Find(MudPhysics);
    public static readonly int MudBorderLayer = Layers.Find(MudBorder);
    public static readonly int WaterLayer = Layers.Find(Water);
    public static readonly int SandLayer = Layers.Find(Sand);

    public static readonly int MudPhysicsLayerMask = Layers.Mask(MudPhysics);
    public static readonly int MudBorderLayerMask = Layers.Mask(MudBorder);
    public static readonly int PinsLayerMask = Layers.Mask(PinMovement);
}
