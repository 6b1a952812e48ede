using Kvor.Services;
using Modules.General;
using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>One loop for all that pours, in which the latest liquid is heard, and a softer one for what is still on its way.</summary>
public sealed partial class WaterEffectController
{
    /// <summary>Less is over before one hears that it runs.</summary>
    private const float ShortestFlow = 0.2f;

    /// <summary>In the order in which they began to pour.</summary>
    private readonly List<LiquidType> activeLiquidTypes = [];

    private IAudioSourceWrapper? waterSoundWrapper;
    private IAudioSourceWrapper? flowSound;
    private Tween? flowEnd;
    private double flowUntil;

    public void TryStopLiquidSound()
    {
        if (waterSoundWrapper is null)
            return;
        sounds.Stop(waterSoundWrapper);
        waterSoundWrapper = null;
    }

    /// <summary>Liquid is under way for so long.</summary>
    private void HearFlow(float seconds)
    {
        if (seconds < ShortestFlow || isFinalPipeCompleted)
            return;
        // Another branch may need longer.
        double end = Time.UnscaledNow + seconds;
        if (flowSound is not null && end <= flowUntil)
            return;
        flowUntil = end;
        flowSound ??= sounds.Play("pipe_flow");
        flowEnd.Kill();
        flowEnd = After(seconds, EndFlow);
    }

    private void EndFlow()
    {
        if (flowSound is not null)
            sounds.Stop(flowSound);
        flowSound = null;
    }

    private void TryStartLiquidSound()
    {
        if (waterSoundWrapper is null && !isFinalPipeCompleted && activeLiquidTypes is [.., var latest])
            waterSoundWrapper = sounds.Play(DataHub.Instance.LiquidData.GetSound(latest));
    }
}
