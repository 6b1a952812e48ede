using Modules.Builder;

namespace Kvor.Town;

/// <summary>Somebody who was helped and lives in town now. He strolls to and fro, is glad about his neighbours, and nods off when nothing happens.</summary>
public sealed class Resident : Component
{
    /// <summary>Where he looks at rest, in degrees from the z axis: at the camera.</summary>
    private const float FacesPlayer = 135;

    private static readonly int walks = Animator.Parameter("Walks");
    private static readonly int sleeps = Animator.Parameter("Sleeps");

    /// <summary>From his place to where he turns back.</summary>
    [Authored] private Vector3 stroll;

    [Authored] private float speed = 0.9f;

    /// <summary>Seconds that he stands before he goes on.</summary>
    [Authored] private Vector2 rests = new(3, 9);

    private BuilderCharacterAnimations moods = null!;
    private Animator animator = null!;
    private Vector3 home;
    private float restsFor;
    private bool isOut;
    private bool isAsleep;

    private bool IsWalking => animator.State == "Walks";

    public void Rejoice()
    {
        isAsleep = false;
        moods.PlayRandomPositive();
    }

    public void Sleep()
    {
        isAsleep = true;
        animator.SetTrigger(sleeps);
    }

    public void WakeUp()
    {
        if (!isAsleep)
            return;
        isAsleep = false;
        animator.SetTrigger(BuilderCharacterAnimations.Idle);
    }

    protected override void Created()
    {
        (moods, animator) = (Get<BuilderCharacterAnimations>()!, Get<Animator>()!);
        home = Transform.LocalPosition;
        Rest();
    }

    protected override void Update()
    {
        if (IsWalking)
            Walk();
        else
            Stand();
    }

    /// <summary>Back in his place, where others expect him.</summary>
    protected override void Disabled()
    {
        (Transform.LocalPosition, Transform.LocalRotation) = (home, Quaternion.Identity);
        isOut = false;
    }

    /// <summary>Looks at the player, and after a while goes on.</summary>
    private void Stand()
    {
        Face(0);
        if (stroll == default || isAsleep || animator.State != "Waits" || (restsFor -= Time.Frame) > 0)
            return;
        animator.SetTrigger(walks);
        Rest();
    }

    private void Walk()
    {
        // Heights belong to whoever lets him drop in.
        var way = (isOut ? home : home + stroll) - Transform.LocalPosition with { Y = home.Y };
        float step = speed * Time.Frame;
        if (way.Length() > step)
        {
            Transform.LocalPosition += Vector3.Normalize(way) * step;
            Face(MathF.Atan2(way.X, way.Z) * Angles.ToDegrees - FacesPlayer);
            return;
        }
        Transform.LocalPosition += way;
        isOut = !isOut;
        animator.SetTrigger(BuilderCharacterAnimations.Idle);
    }

    private void Face(float angle) =>
        Transform.LocalRotation = Quaternion.Slerp(Transform.LocalRotation, Angles.About(Vector3.UnitY, angle), Math.Min(1, 10 * Time.Frame));

    private void Rest() => restsFor = Chance.Between(rests.X, rests.Y);
}
