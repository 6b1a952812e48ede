using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Plans;

/// <summary>A segment that a program plays with the game's own pipes and hoses, without people and without a picture.</summary>
internal sealed partial class PlayedSegment : IDisposable
{
    private const double Frame = 0.02;

    /// <summary>Longer than any liquid needs to any outlet.</summary>
    private const double LongestWay = 15;

    /// <summary>Until a coin has fallen into the next cart, or none will.</summary>
    private const double LongestPause = 4;

    private readonly SegmentPlan plan;
    private readonly SceneObject root;
    private readonly PipesController controller;
    private readonly WaterEffectController solver;
    private readonly Dictionary<BaseConnector, List<LiquidType>> outlets;
    private readonly CartsController? carts;
    private BaseConnector? arrival;
    private int cartsFilled;

    public PlayedSegment(SegmentPlan plan, SceneObject template)
    {
        this.plan = plan;
        root = template.Copy();
        Segment = root.Get<LevelSegmentBase>()!;
        outlets = (Segment as LevelSegment)?.FinalConnectorsList ?? [];
        root.GetBelow<RoomMarker>()?.Owner.IsActive = false;
        controller = root.Add<PipesController>();
        solver = root.Get<WaterEffectController>()!;
        solver.OnFinalPipeConnected += outlet => arrival ??= outlet;
        solver.Initialize(controller, Segment.FirstConnector, outlets, plan.NeedsAll, !plan.HasRoom);
        controller.Initialize();
        if (Segment is LevelSegmentDungeon dungeon)
        {
            carts = dungeon.MakeCarts();
            carts.OnCartFilled += index => cartsFilled = index + 1;
            carts.StartCartsSpawn();
        }
        Settle();
    }

    public LevelSegmentBase Segment { get; }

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
        if (carts is not null)
            FillCarts(carts);
        HasKey |= controller.ConnectedPipes.Exists(static pipe => pipe is KeyPipe && pipe.LiquidInPipe != LiquidType.None);
        if (arrival is null)
            return;
        var accepted = outlets[arrival];
        Outcome = accepted.Contains(LiquidType.None)
            ? new Outcome(IsWon: false, Outcome.Oops)
            : new Outcome(accepted.Contains(arrival.Liquid), arrival.Liquid.ToString());
    }

    /// <summary>Waits while coins fall into carts: the next one may stand below the same outlet.</summary>
    private void FillCarts(CartsController carts)
    {
        float fill = -1;
        for (double idle = 0; idle < LongestPause && cartsFilled < plan.Carts.Count; idle += 0.1)
        {
            Run(0.1);
            if (carts.Carts[^1].FillPercent != fill)
                (fill, idle) = (carts.Carts[^1].FillPercent, 0);
        }
        if (cartsFilled == plan.Carts.Count)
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
