using static Quellan.Pipes.BaseConnector;

namespace Quellan.Plans;

/// <summary>
/// A segment as its designer writes it. Asked for as a template, it builds the segment: see docs/levels.md.
/// Places are in world units, x from -11 to 11 and y from -20 to 20, with the room below -5.
/// </summary>
public sealed partial class SegmentPlan : Asset, ITemplateAsset
{
    /// <summary>Outlets nearer than this pour on one thing.</summary>
    private const float Neighbours = 3.3f;

    /// <summary>That of the plan that this one is like, where none is written.</summary>
    [Authored] private PlanRoom? room;

    /// <summary>The one small thought that the segment is made for.</summary>
    [Authored] private string idea = "";

    /// <summary>Where the plumber stands (or the guard, or the robber), and the client.</summary>
    [Authored] private Row? people;

    /// <summary>Who comes instead of the room's usual client.</summary>
    [Authored] private SpeciallRoomSkinType client;

    [Authored] private Dictionary<string, PipePlan> pipes = [];

    /// <summary>Where each hangs and which way it leaves.</summary>
    [Authored] private Dictionary<string, Pointer> hoses = [];

    /// <summary>Of each outlet.</summary>
    [Authored] private Dictionary<string, Wish> wants = [];

    /// <summary>Every outlet must get what it wants.</summary>
    [Authored] private bool? all;

    [Authored] private Dictionary<string, Pointer> pins = [];
    [Authored] private Dictionary<string, ValvePlan> valves = [];
    [Authored] private SandPlan? sand;

    /// <summary>Where the carts stop, in their order.</summary>
    [Authored] private Row? carts;

    [Authored] private List<Spot> coins = [];
    [Authored] private List<Spot> mud = [];

    /// <summary>One shortest way to win: "a in shower", "turn wheel", "pull ring", "dig pond to shower".</summary>
    [Authored] private List<string> solution = [];

    public string Room => room!.Name;

    /// <summary>Otherwise the plumber is alone, with jars in the wall.</summary>
    public bool HasRoom => room!.IsRoom;

    public string RoomTemplate => room!.Template;

    public string Idea => idea;

    public IReadOnlyList<float> People => people?.Places ?? [];

    public SpeciallRoomSkinType Client => client;

    public IReadOnlyDictionary<string, PipePlan> Pipes => pipes;

    /// <summary>Below it stands what the room is about: the tub, the stove.</summary>
    public Corner? MainOutlet => Wanted.MinBy(static corner => corner.Outlet == "goal" ? 0 : 1);

    /// <summary>Where one outlet is enough, its neighbours pour on the same thing, which stands in their middle.</summary>
    public IReadOnlyList<Corner> MainOutlets
    {
        get
        {
            if (MainOutlet is not { } main)
                return [];
            List<Corner> found = [main];
            var others = NeedsAll ? [] : Wanted.Where(corner => corner != main).ToList();
            while (others.Find(one => found.Exists(other => MathF.Abs(one.Place.X - other.Place.X) < Neighbours)) is { } next)
            {
                found.Add(next);
                others.Remove(next);
            }
            return found;
        }
    }

    /// <summary>Where that thing stands.</summary>
    public float? ThingPlace => MainOutlets is [_, ..] above ? (above.Min(static one => one.Place.X) + above.Max(static one => one.Place.X)) / 2 : null;

    private IEnumerable<Corner> Wanted =>
        pipes
            .Values.SelectMany(static pipe => pipe.Corners)
            .Where(corner => corner.Kind == CornerKind.Outlet && wants.GetValueOrDefault(corner.Outlet) is { IsNothing: false });

    /// <summary>A key waits in one of the pipes.</summary>
    public bool HasKey => pipes.Values.Any(static pipe => pipe.Corners.Any(static corner => corner.Kind == CornerKind.Key));

    public IReadOnlyDictionary<string, Pointer> Hoses => hoses;

    public IReadOnlyDictionary<string, Wish> Wants => wants;

    public bool NeedsAll => all == true;

    public IReadOnlyDictionary<string, Pointer> Pins => pins;

    public IReadOnlyDictionary<string, ValvePlan> Valves => valves;

    public SandPlan? Sand => sand;

    public IReadOnlyList<float> Carts => carts?.Places ?? [];

    public IReadOnlyList<Spot> Coins => coins;

    public IReadOnlyList<Spot> Mud => mud;

    public IReadOnlyList<string> Solution => solution;
}
