namespace Engine;

/// <summary>
/// Animates an object and all below it, as the states of a controller say. It can also be steered while the object is inactive:
/// <see cref="Advance"/> with 0 shows the result at once.
/// </summary>
public sealed class Animator : Component, Animators.IPlayer
{
    [Authored] private AnimatorController? controller;
    private AnimatorRun? run;

    /// <summary>Goes on where it was when its object is switched on again. Otherwise it begins anew.</summary>
    [field: Authored] public bool KeepsState { get; set; }

    [field: Authored] public float Speed { get; set; } = 1;

    /// <summary>Another one puts everything back to where it stood, and begins with its own first state.</summary>
    public AnimatorController? Controller
    {
        get => controller;
        set
        {
            if (controller == value)
                return;
            run?.End();
            (controller, run) = (value, null);
        }
    }

    /// <summary>The name of the state that plays, or "" before the first.</summary>
    public string State => run?.State?.Name ?? "";

    public IReadOnlyList<AnimatorParameter> Parameters => Run?.Plan.Parameters ?? [];

    IEnumerable<AnimationClip> Animators.IPlayer.Clips => controller?.Plan.Clips ?? [];

    private AnimatorRun? Run => run ??= controller is null ? null : new AnimatorRun(this, controller.Plan);

    // ---- the engine

    protected internal override void Enabled()
    {
        run?.Appear();
        Animators.Join(this);
    }

    protected internal override void Disabled()
    {
        if (!KeepsState)
            run?.End();
    }

    protected internal override void Destroyed() => run?.End();

    // ---- parameters, by name or by its number. What the controller lacks is ignored: many controllers share one game.

    /// <summary>The number of a parameter's name, the same for the whole run. Look it up once, into a static field.</summary>
    public static int Parameter(string name) => AnimatorParameter.IdOf(name);

    public void SetTrigger(string name) => SetTrigger(Parameter(name));

    public void SetTrigger(int id) => Run?.Set(id, 1);

    public void ResetTrigger(string name) => ResetTrigger(Parameter(name));

    public void ResetTrigger(int id) => Run?.Set(id, 0);

    public void SetBool(string name, bool value) => SetBool(Parameter(name), value);

    public void SetBool(int id, bool value) => Run?.Set(id, value ? 1 : 0);

    public bool GetBool(string name) => GetBool(Parameter(name));

    public bool GetBool(int id) => GetInt(id) != 0;

    public void SetInt(string name, int value) => SetInt(Parameter(name), value);

    public void SetInt(int id, int value) => Run?.Set(id, value);

    public int GetInt(string name) => GetInt(Parameter(name));

    public int GetInt(int id) => Run?.Get(id) ?? 0;

    // ---- states

    /// <summary>Begins a state at once, whatever the transitions say.</summary>
    public void Play(string state, float blend = 0)
    {
        if (Run is not { } running)
            return;
        int place = running.Plan.StateNamed(state);
        if (place < 0)
            Log.Warning($"{controller} has no state '{state}' to play.", this);
        else
            running.Play(place, blend);
    }

    /// <summary>Lets time pass for this animator alone. With 0 a transition that is due starts inside the call.</summary>
    public void Advance(float seconds) => Run?.Advance(seconds * Speed);

    /// <summary>Begins anew with the first state and the first values, and looks afresh for the things that its clips name.</summary>
    public void Rebind()
    {
        Run?.Rebind();
        Advance(0);
    }

    /// <summary>The first object of a class that is attached to one of the states.</summary>
    public T? Behaviour<T>()
        where T : StateBehaviour
    {
        foreach (var behaviours in Run?.Behaviours ?? [])
            foreach (var behaviour in behaviours)
                if (behaviour is T found)
                    return found;
        return null;
    }

    /// <summary>All of them in the order of the states, into a list of the caller's, which is cleared first.</summary>
    public void Behaviours<T>(List<T> found)
        where T : StateBehaviour
    {
        found.Clear();
        foreach (var behaviours in Run?.Behaviours ?? [])
            foreach (var behaviour in behaviours)
                if (behaviour is T one)
                    found.Add(one);
    }
}
