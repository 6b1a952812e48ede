using Kvor.Services;
using Quellan.Data;
using Quellan.Game;
using Quellan.Pipes;
using Quellan.Plans;
using Pointer = Engine.Pointer;

namespace Scenes;

/// <summary>Plays segments with the pointer, as their plans say.</summary>
public abstract class Solver : SceneBook
{
    public static LevelSegmentBase? Segment => ServicesHub.Instance.LevelService.ActiveLevel?.ActiveSegment;

    /// <summary>Where the running segment and its plan lie.</summary>
    public static string PlanPath => DataHub.Instance.Segments.GetLevelSegmentTemplatePath(ServicesHub.Instance.LevelService.ActiveLevel!.SegmentType)!;

    private static SegmentPlan Plan => Assets.Load<SegmentPlan>(PlanPath)!;

    /// <summary>Drags a hose to the mouth of a pipe.</summary>
    public static IEnumerable<SceneStep> Plug(string hose, string pipe)
    {
        const int Moves = 10;
        var plug = Part(hose).GetBelow<CorrugatedHose>()!.FreeConnector!;
        var mouth = Part(pipe).GetBelow<HoseConnector>()!;
        foreach (var step in Clean(mouth))
            yield return step;
        var start = Seen(plug);
        yield return Do($"take {hose}", () => Pointer.Report(start, true));
        for (int i = 1; i <= Moves; i++)
        {
            var place = Vector2.Lerp(start, Seen(mouth), i / (float)Moves);
            yield return Watch("it comes", 0.06f);
            yield return Do($"pull it to the {pipe}", () => Pointer.Report(place, true));
        }
        yield return Watch("it comes", 0.1f);
        yield return Do("let go", () => Pointer.Report(Seen(mouth), false));
        yield return Until("it sits", () => plug.IsConnected, 1.5f);
    }

    /// <summary>Until then the camera moves, and so does all that a hand could take.</summary>
    public static SceneStep SeeWhole() =>
        Until("the whole puzzle is seen", static () => MathF.Abs(GameManager.Instance!.GameCamera.OrthographicSize - Segment!.CameraOrthosize) < 0.01f, 5);

    /// <summary>Whoever wants a mouth under mud taps it free.</summary>
    private static IEnumerable<SceneStep> Clean(HoseConnector mouth)
    {
        for (int taps = 0; mouth.IsBlockedByObject && taps < 5; taps++)
        {
            yield return Do("tap the mud", () => Pointer.Report(Seen(mouth), true));
            yield return Do("let go", () => Pointer.Report(Seen(mouth), false));
            yield return Watch("it bursts", 0.5f);
        }
    }

    public static IEnumerable<SceneStep> SolveSeen() => PlaySeen(Plan.Solution);

    /// <summary>Looks at the running segment first, as everybody does.</summary>
    public static IEnumerable<SceneStep> PlaySeen(IEnumerable<string> moves)
    {
        yield return Watch("look who is waiting", 1);
        yield return SeeWhole();
        yield return Watch("think", 0.5f);
        // A first pet draws the picture to itself.
        yield return SeeWhole();
        foreach (var step in Make(moves, Plan))
            yield return step;
    }

    public static IEnumerable<SceneStep> Solve(SegmentPlan plan) => Make(plan.Solution, plan);

    /// <param name="moves">As plans write them.</param>
    public static IEnumerable<SceneStep> Make(IEnumerable<string> moves, SegmentPlan plan) =>
        moves.SelectMany(move => Make(Move.Read(move) ?? throw new SceneFailure($"'{move}' is no move."), plan).Concat(plan.Carts.Count > 0 ? FillCarts() : []));

    /// <summary>Whoever fills carts looks on until no coin falls into one any more.</summary>
    private static IEnumerable<SceneStep> FillCarts()
    {
        const double Pause = 3.5;
        var (fill, since) = (-1f, 0.0);
        yield return Until("no cart fills any more", HasStopped, 40);

        bool HasStopped()
        {
            if (Segment is not LevelSegmentDungeon { Carts: { } carts })
                return true;
            if (carts.Carts[^1].FillPercent != fill)
                (fill, since) = (carts.Carts[^1].FillPercent, Time.Now);
            return Time.Now - since > Pause;
        }
    }

    private static IEnumerable<SceneStep> Make(Move move, SegmentPlan plan) =>
        move.Kind switch
        {
            MoveKind.Turn => Touch($"Valve {move.What}"),
            MoveKind.Pull => Touch($"Pin {move.What}"),
            MoveKind.Plug => Plug($"Hose {move.What}", move.Target),
            _ => Dig(DigRoutes.Find(plan.Sand!, move.What, plan.Pipes[move.Target].Arms[0][0].Place)!),
        };

    /// <summary>One stroke from the pond to the funnel. Where the picture ends, the hand waits until the camera comes down with the water.</summary>
    private static IEnumerable<SceneStep> Dig(List<Vector2> way)
    {
        for (int i = 0; i < way.Count; i++)
        {
            var place = way[i].WithZ(0);
            if (!IsInPicture(place))
            {
                var last = way[Math.Max(i - 1, 0)].WithZ(0);
                yield return Do("let go", () => Pointer.Report(Seen(last), false));
                yield return Until("the camera comes down", () => IsInPicture(place), 15);
            }
            yield return Do("rub the sand away", () => Pointer.Report(Seen(place), true));
            yield return Watch("it crumbles", 0.05f);
        }
        yield return Do("let go", () => Pointer.Report(Seen(way[^1].WithZ(0)), false));
    }

    private static bool IsInPicture(Vector3 place)
    {
        var eye = GameManager.Instance!.GameCamera;
        return MathF.Abs(place.Y - eye.Transform.Position.Y) < eye.OrthographicSize * 0.9f;
    }

    public static IEnumerable<SceneStep> Touch(string thing)
    {
        yield return Do($"touch {thing}", () => Pointer.Report(Seen(Part(thing)), true));
        yield return Watch("as long as a finger does", 0.05f);
        yield return Do("let go", () => Pointer.Report(Seen(Part(thing)), false));
        yield return Watch("it moves", 0.6f);
    }

    public static Transform Part(string name) =>
        Segment!.Transform.Children.FirstOrDefault(part => part.Owner.Name == name) ?? throw new SceneFailure($"The segment has no '{name}'.");

    public static Vector2 Seen(Component thing) => Seen(thing.Transform.Position);

    protected static Vector2 Seen(Vector3 place) => GameManager.Instance!.GameCamera.WorldToScreen(place).Flat;
}
