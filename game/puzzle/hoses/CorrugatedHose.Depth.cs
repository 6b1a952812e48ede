namespace Quellan.Pipes;

/// <summary>How deep the hose and its ends lie.</summary>
public sealed partial class CorrugatedHose
{
    private const float DragDepth = -6;

    /// <summary>The socket that holds the fixed end comes to the front with it.</summary>
    private Transform? pipeConnector;

    /// <summary>In hand, a hose is in front of all others.</summary>
    public void DragMode(bool isDragging)
    {
        if (!pipeConnector.Exists())
            pipeConnector = FixedConnector!.ToPipeConnector?.Transform;
        IsDragging = isDragging;
        var end = FreeConnector!.Transform;
        // The end is a part of the hose and would go back with it. The rope takes it there.
        float endDepth = isDragging ? DragDepth : end.Position.Z;
        SetDepth(Transform, isDragging ? DragDepth : 0);
        if (pipeConnector.Exists())
            SetDepth(pipeConnector, isDragging ? DragDepth : 0);
        SetDepth(end, endDepth);
        if (isDragging)
            elasticRopeController.CurrentZPos = 0;
    }

    /// <summary>A free end lies as deep as its hose.</summary>
    public void FreeConnectorPlacement(float currentZPos)
    {
        if (IsDragging || FreeConnector is not { IsConnected: false } end)
            return;
        var before = end.Transform.LocalPosition;
        SetDepth(end.Transform, currentZPos);
        end.Transform.LocalPosition = before with { Z = end.Transform.LocalPosition.Z };
    }

    private static void SetDepth(Transform thing, float depth) => thing.Position = thing.Position with { Z = depth };
}
