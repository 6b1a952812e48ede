using Kvor.Services;
using Modules.General;
using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

// One loop for all loose liquid of a segment: that of which there is most. It pauses while the liquid lies still.
public sealed partial class LiquidContainer
{
    private readonly int[] countsByType = new int[Enum.GetValues<LiquidType>().Length];
    private IAudioSourceWrapper? liquidSoundWrapper;
    private LiquidType baseLiquidType;
    private float averageSpeed;

    /// <summary>Slower liquid is silent.</summary>
    private float soundThreshold = 0.05f;

    /// <summary>While it is set the sound stays as it is.</summary>
    public bool MuteSound { get; set; }

    private void CheckSound()
    {
        if (MuteSound)
            return;
        Array.Clear(countsByType);
        averageSpeed = 0;
        var (most, count) = (LiquidType.Water, 0);
        foreach (var particle in particles)
        {
            averageSpeed += particle.Velocity;
            if (++countsByType[(int)particle.Liquid] > count)
                (most, count) = (particle.Liquid, countsByType[(int)particle.Liquid]);
        }
        // Without drops this is no number, and so nothing to be heard.
        averageSpeed /= particles.Count;
        SetLiquidSound(most);
        if (averageSpeed > soundThreshold)
            sounds.Unpause(liquidSoundWrapper);
        else
            sounds.Pause(liquidSoundWrapper);
    }

    private void SetLiquidSound(LiquidType liquidType)
    {
        if (liquidType == baseLiquidType)
            return;
        baseLiquidType = liquidType;
        sounds.Stop(liquidSoundWrapper);
        liquidSoundWrapper = sounds.Play(DataHub.Instance.LiquidData.GetSound(liquidType));
        sounds.Pause(liquidSoundWrapper);
    }

    private void StopSound()
    {
        if (liquidSoundWrapper is null)
            return;
        sounds.Stop(liquidSoundWrapper);
        liquidSoundWrapper = null;
    }
}
