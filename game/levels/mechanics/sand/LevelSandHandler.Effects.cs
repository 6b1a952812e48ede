using Kvor.Services;
using Modules.General;

namespace Quellan.Sand;

/// <summary>Crumbs, a rustle, and a touch in the hand.</summary>
public sealed partial class LevelSandHandler
{
    [Service] private ISoundsService sounds;
    [Service] private IVibrationService vibration;

    private const float VfxTimeGap = 0.1f;

    /// <summary>Seconds without new sand after which the hand rests.</summary>
    private const float RestTime = 0.15f;

    /// <summary>Crumbs leap out before stones and coins.</summary>
    private const float CrumbsDepth = -4;

    private static readonly string[] digSounds = ["digging_1", "digging_2", "digging_3", "digging_4", "digging_5"];

    /// <summary>Without it digging is silent.</summary>
    [Authored] private ParticleEffect? effectTemplate;

    private ParticleEffect? digVfx;
    private double vfxPlayTime;

    /// <summary>Begins anew with each cut: a hand at rest is not reported.</summary>
    private Tween? rest;

    private IAudioSourceWrapper? digSound;

    private void PrepareEffects()
    {
        digVfx = effectTemplate?.Copy(Transform);
        digVfx?.Stop();
        digSound = sounds.Play("Diging_loop");
        PauseSound();
    }

    private void Crumble(Vector2 place, bool isStroke)
    {
        if (rest.IsActive)
            rest.Restart();
        else
            rest = Tween.After(RestTime, PauseSound).EndsWith(this);
        if (digVfx is null || Time.Now - vfxPlayTime <= VfxTimeGap)
            return;
        vfxPlayTime = Time.Now;
        digVfx.Transform.Position = place.WithZ(CrumbsDepth);
        // Each time another handful, while the last one is still falling.
        digVfx.Stop();
        digVfx.Play();
        vibration.PlayVibration(HapticType.Selection);
        if (isStroke)
            sounds.Unpause(digSound);
        else
            sounds.Play(digSounds[Chance.Between(0, digSounds.Length)]);
    }

    private void PauseSound() => sounds.Pause(digSound);

    private void EndSound()
    {
        sounds.Stop(digSound);
        digSound = null;
    }
}
