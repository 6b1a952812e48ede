using Kvor.Services;

/// <summary>
/// The things of a room take part in its joke: a duck jumps ship, a tub fills with foam. What each does, and when, stands in the room's animator:
/// one trigger for a success, one for each wrong liquid, and "None" for a shower that has hit the plumber.
/// </summary>
public sealed class RoomProps : Component
{
    public const string Success = "Success";

    [Authored]
    private Animator animator;

    [Authored]
    private Transform? plumber;

    [Authored]
    private Transform? client;

    /// <summary>Made for a plumber on the left. Where he stands on the right, it is mirrored.</summary>
    [Authored]
    private Transform? facing;

    /// <summary>Hangs in the middle, where nobody's head hides it.</summary>
    [Authored]
    private Transform? between;

    protected override void Created()
    {
        if (plumber is null || client is null)
            return;
        var (his, hers) = (plumber.LocalPosition.X, client.LocalPosition.X);
        if (facing is not null && his > hers)
            facing.LocalScale = new Vector3(-1, 1, 1);
        if (between is not null)
            between.LocalPosition = between.LocalPosition with { X = (his + hers) / 2 };
    }

    /// <summary>Everything stands as it did before anybody came.</summary>
    public void Begin() => animator.Rebind();

    public void React(string cue) => animator.SetTrigger(cue);

    /// <summary>Called by clips, in time with what is seen.</summary>
    private void Sound(string key) => ServicesHub.Instance.Sounds.Play(key);
}
