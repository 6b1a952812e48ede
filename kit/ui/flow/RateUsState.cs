namespace Modules.UiKit;

/// <summary>Asks for a rating, once in the life of an installation.</summary>
public sealed class RateUsState : SequencerState
{
    public override void OnEnter()
    {
        base.OnEnter();
        RateUsPopup.OnExit += CloseState;
        if (!RateUsPopup.Show())
            CloseState();
    }

    public override void OnExit()
    {
        RateUsPopup.OnExit -= CloseState;
        base.OnExit();
    }
}
