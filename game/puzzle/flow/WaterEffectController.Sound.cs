using Kvor.Services;
using Modules.General;
using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>One loop for all that pours: the latest liquid is heard.</summary>
public sealed partial class WaterEffectController
{
    /// <summary>In the order in which they began to pour.</summary>
    private readonly List<LiquidType> activeLiquidTypes = [];

    private IAudioSourceWrapper? waterSoundWrapper;

    public void TryStopLiquidSound()
    {
        if (waterSoundWrapper is null)
            return;
        sounds.Stop(waterSoundWrapper);
        waterSoundWrapper = null;
    }

    private void TryStartLiquidSound()
    {
        if (waterSoundWrapper is null && !isFinalPipeCompleted && activeLiquidTypes is [.., var latest])
            waterSoundWrapper = sounds.Play(DataHub.Instance.LiquidData.GetSound(latest));
    }
}
