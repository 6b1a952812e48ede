using Kvor.Services;
using Quellan.Pipes;

/// <summary>What is seen and heard around a valve.</summary>
public sealed partial class ValveHandler
{
    private const float EffectSeconds = 2;

    private readonly PlumberVoice voice = PlumberVoice.OfJoy(least: 2);

    private BlinkTweener? blinkTweener;

    /// <summary>The first wheel of a player's life pulses until he touches it.</summary>
    public void TryShowTutorial()
    {
        if (player.WasValveTutorialCompleted)
            return;
        blinkTweener?.StartBlinkEffect();
        (Get<TapHint>() ?? Owner.Add<TapHint>()).Show("tap\nto turn");
    }

    protected override void Enabled()
    {
        leftArrow?.IsActive = rotateAngle < 0;
        rightArrow?.IsActive = rotateAngle >= 0;
        if (blinkTweener is not null || valveModel is null)
            return;
        blinkTweener = Get<BlinkTweener>();
        blinkTweener?.Initialize(valveModel);
    }

    private void EndTutorial()
    {
        blinkTweener?.StopBlinkEffect();
        TapHint.EndAll(this);
        player.WasValveTutorialCompleted = true;
    }

    private void Cheer()
    {
        var people = levels.ActiveLevel?.ActiveSegment?.SegmentCharactersState;
        people?.SetState(CharactersState.HoseConnected, 2, () => people.SetState(CharactersState.Idle, 2, null));
        if (voice.IsDue())
            voice.Speak(player, sounds);
    }

    private void ShowJoining(Vector3 place)
    {
        if (assets.VFXService.LoadVFXEffect(VFXEffectType.Valve_Connection) is not { } template)
            return;
        var effect = template.Copy(GameManager.InstanceIfExist?.GameRoot);
        effect.Transform.Position = place;
        effect.Destroy(EffectSeconds);
    }
}
