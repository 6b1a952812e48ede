namespace Kvor.Services;

/// <summary>For whoever moves people from outside of their segment.</summary>
public interface IAnimationEventsService
{
    void ShowAnim(AnimationEventsService.Character whoPlays, AnimationEventsService.AnimEventsTypes typeOfAnimation);
}
