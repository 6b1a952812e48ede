namespace Engine;

/// <summary>A controller made ready: all names are looked up, and wrong ones found.</summary>
internal sealed class AnimatorPlan
{
    /// <param name="After">How often the clip must have been played.</param>
    internal sealed record Way(int To, AnimatorCondition[] When, float After, float Blend, bool IsForAll)
    {
        public bool IsByTrigger { get; } = When.Any(static condition => condition.IsTrigger);
    }

    public static readonly AnimatorPlan Empty = new([], new() { [""] = new AnimatorState() }, []);

    private readonly Dictionary<int, int> places = [];

    public AnimatorPlan(Dictionary<string, string> parameters, Dictionary<string, AnimatorState> states, AnimatorTransition[] always)
    {
        foreach (var (name, state) in states)
            state.Name = name;
        States = [.. states.Values];
        if (States.Length == 0)
            throw new FormatException("It has no states.");
        var triggers = States.Select(static state => state.Trigger).OfType<string>().Distinct().Where(name => !parameters.ContainsKey(name));
        Parameters = [.. parameters.Select(static one => AnimatorParameter.Read(one.Key, one.Value)), .. triggers.Select(static name => AnimatorParameter.Read(name, "trigger"))];
        for (int i = 0; i < Parameters.Length; i++)
            places[Parameters[i].Id] = i;

        Way[] forAll =
        [
            .. always.Select(way => Resolve(way, isForAll: true)),
            .. States.Where(static state => state.Trigger is not null).Select(state => Resolve(new AnimatorTransition(state.Name, state.Trigger!), isForAll: true)),
        ];
        Ways = [.. States.Select(state => (Way[])[.. forAll, .. WaysOut(state)])];
    }

    public AnimatorParameter[] Parameters { get; }

    public AnimatorState[] States { get; }

    public IEnumerable<AnimationClip> Clips => States.Select(static state => state.Clip).OfType<AnimationClip>();

    /// <summary>For each state its ways out, the most important first.</summary>
    public Way[][] Ways { get; }

    /// <summary>The place of a parameter, or -1.</summary>
    public int PlaceOf(int id) => places.GetValueOrDefault(id, -1);

    /// <summary>The place of a state, or -1.</summary>
    public int StateNamed(string name) => Array.FindIndex(States, state => state.Name == name);

    private IEnumerable<Way> WaysOut(AnimatorState state)
    {
        foreach (var way in state.Next)
            yield return Resolve(way, isForAll: false);
        if (state.Then is { } next)
            yield return Resolve(new AnimatorTransition(next), isForAll: false);
    }

    private Way Resolve(AnimatorTransition way, bool isForAll)
    {
        int to = StateNamed(way.To);
        if (to < 0)
            throw new FormatException($"There is no state '{way.To}' to go to. There are: {string.Join(", ", States.Select(static state => state.Name))}.");
        return new Way(
            to,
            [.. way.When.Select(text => AnimatorCondition.Read(text, Parameters))],
            way.After ?? (way.When.Length == 0 ? 1 : 0),
            way.Blend ?? States[to].Blend,
            isForAll
        );
    }
}
