using Kvor.Services;
using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>The storage tank at the end of many segments: it fills, celebrates the right liquid, and breaks on a wrong one.</summary>
public sealed partial class Pump : Pipe
{
    [Service] private ISoundsService sounds;
    [Service] private IVibrationService vibration;
    [Service] private IAssetServices assets;

    private static readonly int isActive = Animator.Parameter("isActive");
    private static readonly int isBroken = Animator.Parameter("isBroken");

    [Authored] private Animator? leverAnimator;
    [Authored] private MeshRenderer? tankMeshRenderer;
    [Authored] private SceneObject? winVfxTemplate;
    [Authored] private SceneObject? failVfxTemplate;

    /// <summary>Both effects stand here; otherwise on the tank itself.</summary>
    [Authored] private Transform? vfxSpawnPoint;

    [Authored] private float emptyWaterLevel = 0.52f;
    [Authored] private float fullWaterLevel = -0.14f;
    [Authored] private float fillTime = 0.8f;

    /// <summary>Heard besides, when a liquid comes that it accepts.</summary>
    [Authored] private string? specialSoundStart;

    /// <summary>Heard instead of the usual sound.</summary>
    [Authored] private string? specialSoundComplete;

    [Authored] private LevelObjectDestructionHandler? destructionHandler;

    private TankLevel? level;
    private ParticleEffect? winVfx;
    private ParticleEffect? failVfx;
    private SceneObject? spill;

    public override bool HasActiveWaterFlow
    {
        get => base.HasActiveWaterFlow;
        set => SetWaterFlowActivity(value, LiquidType.None);
    }

    /// <summary>Fills or empties the tank; with a liquid that it accepts it celebrates.</summary>
    /// <param name="liquid">What has come; none for what is in it.</param>
    public void SetWaterFlowActivity(bool value, LiquidType liquid)
    {
        if (liquid == LiquidType.None)
            liquid = LiquidInPipe;
        if (value)
            level?.Paint(liquid);
        if (value != base.HasActiveWaterFlow && level is not null)
        {
            sounds.Play("convertor_full_up");
            level.Move(isFull: value, fillTime, default, this);
        }
        base.HasActiveWaterFlow = value;

        bool isAccepted = value && FinalLiquids is { } accepted && accepted.Contains(liquid);
        if (isAccepted)
            Celebrate();
        else
            winVfx?.Stop();
        leverAnimator?.SetBool(isActive, isAccepted);
    }

    /// <summary>The liquid was wrong: the tank bursts and spills it.</summary>
    public void Break()
    {
        sounds.Play("object_storage_tank_bad_connect");
        sounds.Play("glass_break");
        destructionHandler?.Break();
        leverAnimator?.SetBool(isBroken, true);
        failVfx?.Play();
        winVfx?.Stop();
        Spill(Connectors[0]);
    }

    /// <summary>Whole again, and nothing runs out of it.</summary>
    public override void Reset()
    {
        base.Reset();
        leverAnimator?.SetBool(isBroken, false);
        spill.Destroy();
        spill = null;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        level = TankLevel.Of(tankMeshRenderer, emptyWaterLevel, fullWaterLevel);
        wowSpriteRenderer.Owner.IsActive = false;
        wowSpriteRenderer.SortingOrder = 1;
        var place = vfxSpawnPoint ?? Transform;
        winVfx = winVfxTemplate?.Copy(place).GetBelow<ParticleEffect>();
        winVfx?.Stop();
        failVfx = failVfxTemplate?.Copy(place).GetBelow<ParticleEffect>();
        failVfx?.Stop();
    }

    private void Celebrate()
    {
        Vibrate();
        Tween.After(0.115f, Vibrate).EndsWith(this);
        if (!string.IsNullOrEmpty(specialSoundStart))
            sounds.Play(specialSoundStart);
        sounds.Play(string.IsNullOrEmpty(specialSoundComplete) ? "object_storage_tank_full" : specialSoundComplete);
        winVfx?.Play();
        ShowLabel();

        void Vibrate() => vibration.PlayVibration(HapticType.Selection);
    }

    private void Spill(BaseConnector mouth)
    {
        spill.Destroy();
        spill = assets.VFXService.LoadWaterEffect(mouth.Liquid, mouth.ConnectorType)?.Copy(mouth.Transform);
        if (spill is null)
            return;
        spill.Transform.LocalAngles = spill.Transform.LocalAngles with { Z = 90 };
        spill.GetBelow<LiquidSource>()?.Play();
        spill.GetBelow<ParticleEffect>()?.Play();
    }
}
