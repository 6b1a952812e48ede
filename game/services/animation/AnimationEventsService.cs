namespace Kvor.Services;

/// <summary>The people of a segment move by its states, and need no word from here: it shows nothing.</summary>
public sealed class AnimationEventsService : IAnimationEventsService
{
    public enum Character
    {
        Plumber = 0,
        Women = 1,
    }

    public enum AnimEventsTypes
    {
        Idle = 0,
        HosePick = 1,
        HoseInHands = 2,
        HoseConnectWithoutWin = 3,
        PlumberFinishedRightLiquid = 4,
        PlumberFinishedWrongLiquid = 5,
        WaterOnPlumbersHead = 6,
        FireOnPlumbersHead = 7,
        AcidOnPlumbersHead = 8,
        WomanAcidOnHead = 9,
        WomanWaterOnHead = 10,
        WomanFireOnHead = 11,
    }

    public void ShowAnim(Character whoPlays, AnimEventsTypes typeOfAnimation) { }
}
