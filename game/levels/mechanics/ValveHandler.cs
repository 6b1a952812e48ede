using Kvor.Services;
using Modules.General;
using Quellan.Data;
using Quellan.Pipes;

/// <summary>A wheel that turns the pipes below it by a quarter: their joints part from others and meet new ones.</summary>
public sealed partial class ValveHandler : Component, ISwiped
{
    [Service] private IAssetServices assets;
    [Service] private IPlayerDataService player;
    [Service] private ILevelService levels;
    [Service] private ISoundsService sounds;
    [Service] private IVibrationService vibration;

    private readonly List<Pipe> pipes = [];

    /// <summary>What turns; without it, the valve itself.</summary>
    [Authored] private Transform? pipesRoot;

    /// <summary>Clockwise, in degrees.</summary>
    [Authored] private float rotateAngle = 90;

    /// <summary>Of a turn.</summary>
    [Authored] private Ease curve = Ease.OutBack;

    [Authored] private SceneObject? valveModel;

    /// <summary>They stand beside what turns. One of them is seen, and tells the way.</summary>
    [Authored] private SceneObject? leftArrow;

    [Authored] private SceneObject? rightArrow;

    private Quaternion initRotation;
    private bool wasTurned;
    private Tween? turn;

    /// <summary>A turn is over, on any valve.</summary>
    public static event Action? OnPipeRotated;

    static ValveHandler() => Runtime.AlsoReset(static () => OnPipeRotated = null);

    public Transform Root => pipesRoot ?? Transform;

    private static float Seconds => DataHub.Instance.Levels.RotateTime;

    public static void TellRotated() => OnPipeRotated.Raise();

    public void OnFingerTouch()
    {
        if (!FindPipes())
            return;
        Cheer();
        EndTutorial();
        // A turn that is under way takes no second one.
        if (turn.IsActive)
            return;
        FreeHoseConnections();
        sounds.Play("red_valve");
        vibration.PlayVibration(HapticType.MediumImpact);
        var target = Root.LocalRotation * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -rotateAngle * Angles.ToRadians);
        turn = Root.LocalTurnTo(target, Seconds, curve).Then(Arrive).EndsWith(this);
    }

    /// <summary>Only a sweep the right way round turns it. It is told of in each frame: while the turn lasts nobody cheers again.</summary>
    public void OnDragTouch(Vector3 crossProduct)
    {
        if (!turn.IsActive && crossProduct.Z < 0 == rotateAngle > 0)
            OnFingerTouch();
    }

    /// <summary>Back to how the segment began.</summary>
    public void Reset()
    {
        if (!wasTurned)
            return;
        ClearConnectors();
        turn.Kill();
        turn = Root.LocalTurnTo(initRotation, Seconds)
            .Then(() =>
            {
                ClearConnectors();
                TellRotated();
            })
            .EndsWith(this);
    }

    private bool FindPipes()
    {
        if (wasTurned)
            return true;
        Root.Owner.GetBelow(pipes);
        initRotation = Root.LocalRotation;
        return wasTurned = pipes.Count > 0;
    }

    private void Arrive()
    {
        // One may have been plugged in meanwhile.
        FreeHoseConnections();
        foreach (var pipe in pipes)
            foreach (var connector in pipe.Connectors)
                if (connector.IsConnected)
                    ShowJoining(connector.Transform.Position);
        TellRotated();
    }

    private void FreeHoseConnections()
    {
        foreach (var pipe in pipes)
            foreach (var hose in pipe.NearPipes.OfType<CorrugatedHose>().ToList())
                hose.Reset();
    }

    private void ClearConnectors()
    {
        foreach (var pipe in pipes)
            foreach (var connector in pipe.Connectors)
                (connector.Liquid, connector.IsPouring) = (BaseConnector.LiquidType.None, false);
    }
}
