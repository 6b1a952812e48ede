using Kvor.Services;

/// <summary>
/// The things of a room take part in its joke: a duck jumps ship, a tub fills with foam. What each does, and when, stands in the room's animator:
/// one trigger for a success, one for each wrong liquid, and "None" for a shower that has hit the plumber.
/// </summary>
public sealed class RoomProps : Component
{
    [Service] private ISoundsService sounds;

    public const string Success = "Success";

    /// <summary>How often each room has told which joke.</summary>
    private static readonly Dictionary<(string? Room, string Cue), int> told = [];

    [Authored] private Animator animator;

    /// <summary>What people wait by. Where somebody stands on its other side than it was made for, it is mirrored.</summary>
    [Authored] private Transform? thing;

    [Authored] private Transform? onItsLeft;
    [Authored] private Transform? onItsRight;

    /// <summary>Hangs in the middle between people, where no head hides it.</summary>
    [Authored] private Transform? window;

    [Authored] private Transform[] people = [];

    static RoomProps() => Runtime.AlsoReset(told.Clear);

    protected override void Created()
    {
        if (thing is not null && (onItsLeft?.LocalPosition.X > thing.LocalPosition.X || onItsRight?.LocalPosition.X < thing.LocalPosition.X))
            thing.LocalScale *= new Vector3(-1, 1, 1);
        if (window is not null && people.Length > 0)
            window.LocalPosition = window.LocalPosition with { X = people.Average(static one => one.LocalPosition.X) };
    }

    /// <summary>Everything stands as it did before anybody came.</summary>
    public void Begin() => animator.Rebind();

    /// <summary>Where a joke has another one, "Success2" for "Success", they take turns.</summary>
    public void React(string cue)
    {
        string other = cue + "2";
        var joke = (animator.Controller?.Name, cue);
        int before = told.GetValueOrDefault(joke);
        told[joke] = before + 1;
        animator.SetTrigger(before % 2 == 1 && Has(other) ? other : cue);
    }

    /// <summary>Joy may look different for a certain liquid: "SuccessFoam" comes before "Success".</summary>
    public void Succeed(string liquid)
    {
        string own = Success + liquid;
        React(Has(own) ? own : Success);
    }

    private bool Has(string cue) => animator.Parameters.Any(parameter => parameter.Name == cue);

    /// <summary>Called by clips, in time with what is seen.</summary>
    private void Sound(string key) => sounds.Play(key);

    /// <summary>Clips dress people with marks: a sunflower grows out of a hat.</summary>
    private void DressPlumber(string mark) => Dress(0, mark);

    private void DressClient(string mark) => Dress(1, mark);

    private void DressThird(string mark) => Dress(2, mark);

    /// <summary>Whatever the third one wore is gone: he has shaken it off.</summary>
    private void WashThird()
    {
        var marks = new List<Worn>();
        people[2].GetBelow(marks);
        foreach (var mark in marks)
            mark.Owner.Destroy();
    }

    private void Dress(int person, string mark)
    {
        if (person < people.Length)
            Assets.Load<SceneObject>($"Prefabs/Rooms/Marks/{mark}")?.Copy(people[person]);
    }
}
