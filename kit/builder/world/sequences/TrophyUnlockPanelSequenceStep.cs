namespace Modules.Builder;

/// <summary>Tells the player what he has won, until he goes on.</summary>
public sealed class TrophyUnlockPanelSequenceStep(string trophyType) : BuilderSequenceStepBase
{
    private NewTrophyUnlockPanel? panel;

    public override void Run()
    {
        panel = NewTrophyUnlockPanel.Create(trophyType);
        if (panel is null)
        {
            // Without a screen nobody could press "Continue", and the town would stand still.
            FireCompletedEvent();
            return;
        }
        panel.Continue += Leave;
        panel.Show();
    }

    public override void Dispose()
    {
        if (panel is null)
            return;
        panel.Continue -= Leave;
        panel.OrNone()?.Owner.Destroy();
        panel = null;
    }

    private void Leave(NewTrophyUnlockPanel sender)
    {
        sender.Continue -= Leave;
        sender.Hide(_ =>
        {
            Dispose();
            FireCompletedEvent();
        });
    }
}
