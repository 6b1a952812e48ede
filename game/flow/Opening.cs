using Kvor.Services;

namespace Quellan.Game;

/// <summary>What the player sees first. The game begins behind this picture: its first frames take longest, and nobody shall see them stutter.</summary>
public sealed class Opening : Component
{
    [Service] private ILevelService levels;

    /// <summary>Frames in which the game draws everything once.</summary>
    private const int HiddenFrames = 4;

    /// <summary>Pictures that the game takes to appear: where each is slow, it begins that much earlier.</summary>
    private const int PicturesOfStart = 20;

    /// <summary>The scene that follows.</summary>
    [Authored]
    private string next;

    /// <summary>A press shortens it.</summary>
    [Authored]
    private float seconds = 2;

    private Task<SceneObject?> reading = null!;
    private Task? readingAhead;
    private double end;
    private int framesLeft = HiddenFrames;

    protected override void Started()
    {
        reading = Assets.LoadInBackground<SceneObject>(next);
        end = Time.UnscaledNow + seconds;
    }

    protected override void Update()
    {
        if (!reading.IsCompleted)
            return;
        readingAhead ??= levels.ReadAhead();
        bool isOver = Time.UnscaledNow >= end || Pointer.IsHeld;
        if (!readingAhead.IsCompleted || framesLeft == HiddenFrames && !isOver && Time.UnscaledNow + PicturesOfStart * Time.UnscaledFrame < end)
            return;
        if (framesLeft == HiddenFrames)
            (reading.Result ?? throw new InvalidOperationException($"The game cannot begin: there is no scene in content/{next}.yaml.")).Copy();
        if (--framesLeft <= 0 && isOver)
            Owner.Destroy();
    }
}
