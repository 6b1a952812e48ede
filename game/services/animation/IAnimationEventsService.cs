namespace Kvor.Services;

/// <summary>Moves the people of a segment, for code outside of it.</summary>
public interface IAnimationEventsService
{
    void ShowAnim(AnimationEventsService.Character whoPlays, AnimationEventsService.AnimEventsTypes typeOfAnimation);
}
