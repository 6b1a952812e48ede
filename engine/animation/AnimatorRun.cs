namespace Engine;

/// <summary>One animator's way through its controller.</summary>
internal sealed class AnimatorRun
{
    // A ring of states that are all over at once must not hang the game.
    private const int MostStatesAtOnce = 8;

    private readonly Animator animator;
    private readonly Playhead head = new();
    private readonly int[] values;
    private Rig? rig;
    private int state = -1;
    private bool isTold;
    private bool isSeen;
    private AnimationClip? posed;
    private float posedAt;

    public AnimatorRun(Animator animator, AnimatorPlan plan)
    {
        (this.animator, Plan) = (animator, plan);
        values = new int[plan.Parameters.Length];
        Behaviours = [.. plan.States.Select(static one => one.CopyBehaviours())];
        ResetValues();
    }

    public AnimatorPlan Plan { get; }

    /// <summary>For each state the objects attached to it. They are this animator's own, and stay for as long as its controller.</summary>
    public StateBehaviour[][] Behaviours { get; }

    public AnimatorState? State => state < 0 ? null : Plan.States[state];

    public int Get(int id) => Plan.PlaceOf(id) is >= 0 and int place ? values[place] : 0;

    public void Set(int id, int value)
    {
        if (Plan.PlaceOf(id) is >= 0 and int place)
            values[place] = value;
    }

    /// <summary>The object was switched on. Nobody has seen how it stands, so what begins now need not blend with it.</summary>
    public void Appear() => isSeen = false;

    public void Play(int next, float blend)
    {
        Enter(next, blend);
        Pose(0);
    }

    public void Advance(float seconds)
    {
        if (state < 0)
            Enter(0, 0);
        head.Advance(seconds * (State?.Speed ?? 0));
        for (int i = 0; i < MostStatesAtOnce && State is not null; i++)
        {
            Pose(i == 0 ? seconds : 0);
            // Whoever hears an event sees the pose of that moment.
            if (State?.Clip is { } clip)
                head.RaiseEvents(clip, animator.Owner);
            if (State is null || FindWay() is not { } way)
                break;
            Enter(way.To, way.Blend);
        }
        isSeen |= seconds > 0;
    }

    /// <summary>Leaves the running state, and puts everything back to where it stood before.</summary>
    public void End()
    {
        int left = isTold ? state : -1;
        (state, isTold) = (-1, false);
        head.Restart();
        ResetValues();
        posed = null;
        // What is being destroyed needs no place any more, and switching parts of it would wake them.
        if (!IsEnding(animator.Transform))
            rig?.Release();
        // At the end of the game nobody waits any more.
        if (!Application.IsQuitting)
            Tell(left, static (behaviour, animator) => behaviour.Left(animator));
    }

    public void Rebind()
    {
        End();
        rig = null;
    }

    private static bool IsEnding(Transform place)
    {
        for (var at = place; at is not null; at = at.Parent)
            if (at.Owner.IsDoomed || at.Owner.IsDestroyed)
                return true;
        return false;
    }

    private void ResetValues()
    {
        for (int i = 0; i < values.Length; i++)
            values[i] = Plan.Parameters[i].First;
    }

    private void Pose(float passed)
    {
        if (State is { Holds: false })
        {
            posed = State.Clip;
            posedAt = posed is null ? 0 : head.In(posed);
        }
        rig?.Pose(posedAt, passed);
    }

    private AnimatorPlan.Way? FindWay()
    {
        foreach (var way in Plan.Ways[state])
        {
            // From everywhere to here again only by a new trigger, or it would begin anew in every frame.
            if (way.IsForAll && way.To == state && !way.IsByTrigger || !head.HasPlayed(State!.Clip, way.After) || !Holds(way.When))
                continue;
            foreach (var condition in way.When)
                if (condition.IsTrigger)
                    values[condition.Place] = 0;
            return way;
        }
        return null;
    }

    private bool Holds(AnimatorCondition[] conditions)
    {
        foreach (var condition in conditions)
            if (!condition.Holds(values))
                return false;
        return true;
    }

    private void Enter(int next, float blend)
    {
        rig ??= Bind();
        if (!Plan.States[next].Holds)
            rig.Take(Plan.States[next].Clip, isSeen ? blend : 0);
        int left = isTold ? state : -1;
        (state, isTold) = (next, false);
        head.Restart();
        int beginning = head.Beginnings;
        Tell(left, static (behaviour, animator) => behaviour.Left(animator));
        // Whoever heard "left" may have gone on elsewhere.
        if (beginning != head.Beginnings)
            return;
        isTold = true;
        Tell(next, static (behaviour, animator) => behaviour.Entered(animator));
    }

    private Rig Bind()
    {
        var bound = new Rig(animator.Owner);
        foreach (var clip in Plan.Clips)
            bound.Prepare(clip);
        return bound;
    }

    private void Tell(int place, Action<StateBehaviour, Animator> report)
    {
        if (place < 0)
            return;
        foreach (var behaviour in Behaviours[place])
        {
            try
            {
                report(behaviour, animator);
            }
            catch (Exception fault)
            {
                Log.Exception(fault, animator);
            }
        }
    }
}
