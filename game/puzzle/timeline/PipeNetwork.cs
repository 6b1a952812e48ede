using static Quellan.Pipes.BaseConnector;
using static Quellan.Pipes.NetworkText;

namespace Quellan.Pipes;

/// <summary>A written network out of real pipes, joined by their colliders as in a segment. All its joints hang on one valve, so that each can be parted.</summary>
public sealed class PipeNetwork
{
    /// <summary>Joints stand so far apart that none touches another.</summary>
    private const float Gap = 10;

    private readonly NetworkText text;
    private readonly Dictionary<Piece, Pipe> pipes = [];
    private readonly Dictionary<(Piece, Piece), PipeConnector> joints = [];
    private int places;

    public PipeNetwork(NetworkText text)
    {
        this.text = text;
        Root = new SceneObject("Network") { IsActive = false };
        Root.Add<ValveHandler>();
        Controller = Root.Add<PipesController>();
        Solver = Root.Add<WaterEffectController>();

        var ends = text.Pieces.ToDictionary(static piece => piece, static _ => new List<Transform>());
        foreach (var piece in text.Pieces)
        {
            var thing = new SceneObject(piece.Name, Root.Transform);
            thing.Add<FlowRecorder>();
            pipes[piece] = piece.IsConverter ? thing.Add<ConverterPipe>() : thing.Add<Pipe>();
        }
        foreach (var joint in text.Joints)
        {
            var place = NextPlace();
            joints[(joint.One, joint.Other)] = AddEnd<PipeConnector>(joint.One, ends, place);
            joints[(joint.Other, joint.One)] = AddEnd<PipeConnector>(joint.Other, ends, place);
        }
        Arrange();
        // Nobody sees where the liquid comes from.
        var source = AddEnd<PipeConnector>(text.Pieces.First(), ends, NextPlace());
        source.IsEffectEnabled = false;
        var outlets = new Dictionary<BaseConnector, List<LiquidType>>();
        foreach (var piece in text.Pieces)
        {
            PipeConnector? open = null;
            for (int missing = Math.Max(0, 2 - ends[piece].Count) + piece.MoreOpenEnds; missing > 0; missing--)
                open = piece.IsShower ? AddEnd<ShowerConnector>(piece, ends, NextPlace()) : AddEnd<PipeConnector>(piece, ends, NextPlace());
            if (piece.Takes is { } liquids)
                outlets[open ?? throw new FormatException($"{piece.Name} has no open end that could take anything.")] = liquids;
            pipes[piece].Lay(piece.Length, piece.Gives, [.. ends[piece]]);
        }
        Root.IsActive = true;
        Solver.Initialize(Controller, source, outlets, text.NeedsAllOutlets, isRoomlessLevel: false);
        Controller.Initialize();
    }

    public SceneObject Root { get; }

    public PipesController Controller { get; }

    public WaterEffectController Solver { get; }

    /// <summary>As a turning valve does it: the joints leave each other, and the rest follows.</summary>
    public void Do(Moment moment)
    {
        switch (moment.Change)
        {
            case Change.Route:
                Controller.UpdateRoute();
                break;
            case Change.Restart:
                Arrange();
                Controller.ResetPipes();
                break;
            default:
                Move(moment.One!, moment.Other!, moment.Change == Change.Join);
                break;
        }
    }

    /// <summary>As it was written.</summary>
    private void Arrange()
    {
        foreach (var (one, other, areJoined) in text.Joints)
            Move(one, other, areJoined);
    }

    private void Move(Piece one, Piece other, bool areJoined)
    {
        if (!joints.TryGetValue((one, other), out var mine) || !joints.TryGetValue((other, one), out var theirs))
            throw new FormatException($"{one.Name} and {other.Name} were never joined.");
        mine.Transform.Position = theirs.Transform.Position with { Y = areJoined ? 0 : Gap };
    }

    private Vector3 NextPlace() => new(places++ * Gap, 0, 0);

    private T AddEnd<T>(Piece piece, Dictionary<Piece, List<Transform>> ends, Vector3 place)
        where T : PipeConnector, new()
    {
        var end = new SceneObject($"End {ends[piece].Count + 1}", pipes[piece].Transform);
        end.Transform.Position = place;
        end.Add<BoxCollider>();
        ends[piece].Add(end.Transform);
        return end.Add<T>();
    }
}
