using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Plans;

/// <summary>A segment that a program plays with the game's own pipes and hoses, without people and without a picture.</summary>
internal sealed partial class PlayedSegment : IDisposable
{
    private const double Frame = 0.02;

    /// <summary>Longer than any liquid needs to any outlet.</summary>
    private const double LongestWay = 15;

    /// <summary>A cart takes what falls so far from its middle.</summary>
    private const float HalfCart = 1.3f;

    private readonly SegmentPlan plan;
    private readonly SceneObject root;
    private readonly PipesController controller;
    private readonly WaterEffectController solver;
    private readonly Dictionary<BaseConnector, List<LiquidType>> outlets;
    private readonly List<BaseConnector> cartOutlets = [];
    private BaseConnector? arrival;
    private int cartsFilled;

    public PlayedSegment(SegmentPlan plan, SceneObject template)
    {
        this.plan = plan;
        root = template.Copy();
        Segment = root.Get<LevelSegment>()!;
        outlets = Segment.FinalConnectorsList;
        root.GetBelow<RoomMarker>()?.Owner.IsActive = false;
        controller = root.Add<PipesController>();
        solver = root.Get<WaterEffectController>()!;
        solver.OnFinalPipeConnected += outlet => arrival ??= outlet;
        solver.Initialize(controller, Segment.InitConnector, outlets, plan.NeedsAll, !plan.HasRoom);
        controller.Initialize();
        if (plan.Carts.Count > 0)
            cartOutlets.AddRange(
                plan.Pipes.SelectMany(static pipe => pipe.Value.Corners)
                    .Where(static corner => corner.Kind == CornerKind.Outlet)
                    .Select(corner => At<BaseConnector>(corner.Place))
            );
        Settle();
    }

    public LevelSegment Segment { get; }

    public Outcome? Outcome { get; private set; }

    /// <summary>Liquid has washed the key out of its pipe.</summary>
    public bool HasKey { get; private set; }

    public void Dispose() => root.DestroyNow();

    /// <summary>Waits until all is decided, or until nothing moves any more.</summary>
    private void Settle()
    {
        for (double waited = 0; waited < LongestWay && arrival is null; waited += 0.1)
        {
            Run(0.1);
            bool isInSand = dug.Length > 0 && !Funnel.IsFinalFunnelActive;
            if (!isInSand && !Tweens.Any(solver) && !Tweens.Any(controller))
                break;
        }
        FillCarts();
        HasKey |= controller.ConnectedPipes.Exists(static pipe => pipe is KeyPipe && pipe.LiquidInPipe != LiquidType.None);
        if (arrival is null)
            return;
        var accepted = outlets[arrival];
        Outcome = accepted.Contains(LiquidType.None)
            ? new Outcome(IsWon: false, Outcome.Oops)
            : new Outcome(accepted.Contains(arrival.Liquid), arrival.Liquid.ToString());
    }

    /// <summary>The next cart comes when one is full, and may stand below the same outlet.</summary>
    private void FillCarts()
    {
        while (
            cartsFilled < plan.Carts.Count
            && cartOutlets.Exists(outlet =>
                outlet.Liquid == LiquidType.Money && MathF.Abs(outlet.Transform.Position.X - plan.Carts[cartsFilled]) < HalfCart
            )
        )
            cartsFilled++;
        if (plan.Carts.Count > 0 && cartsFilled == plan.Carts.Count)
            Outcome = new Outcome(IsWon: true, nameof(LiquidType.Money));
    }

    private static void Run(double seconds)
    {
        for (double passed = 0; passed < seconds; passed += Frame)
            FrameLoop.Run(Frame);
    }
}

/// <summary>How a segment ended, and with which liquid.</summary>
/// <param name="What">"oops" where it came down over somebody who should stay dry.</param>
public sealed record Outcome(bool IsWon, string What)
{
    public const string Oops = "oops";
}
