using Kvor.Services;
using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>Makes another liquid of whatever comes in.</summary>
public sealed class ConverterPipe : Pipe
{
    [Service] private IVibrationService vibration;

    private static readonly int isActive = Animator.Parameter("isActive");

    [Authored] private Animator? animator;
    [Authored] private MeshRenderer? tankMeshRenderer;
    [Authored] private float emptyWaterLevel = 0.2f;
    [Authored] private float fullWaterLevel = 1;

    private TankLevel? level;
    private ConverterLiquidEffectController? liquidEffectController;

    public override bool HasActiveWaterFlow
    {
        get => base.HasActiveWaterFlow;
        set
        {
            if (value != base.HasActiveWaterFlow)
            {
                ShowLevel(value);
                SetLiquidEffectState(value);
            }
            base.HasActiveWaterFlow = value;
            animator?.SetBool(isActive, value);
        }
    }

    public override void SetLiquidVisuial() => ShowIcon(LiquidConverter);

    /// <summary>Where liquid comes in from a neighbour, its colour turns into that of the new one.</summary>
    public void SetLiquidEffectState(bool isEnabled)
    {
        if (liquidEffectController is null)
            return;
        foreach (var neighbour in NearPipes)
        {
            if (!neighbour.HasActiveWaterFlow)
                continue;
            var incoming = GetNearConnector(neighbour).Liquid;
            if (!isEnabled || incoming == LiquidType.None)
                break;
            liquidEffectController.SpawnVfx(neighbour.GetNearConnector(this).Transform, incoming);
            return;
        }
        liquidEffectController.StopVfx();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (tankMeshRenderer is null)
            return;
        level = TankLevel.Of(tankMeshRenderer, emptyWaterLevel, fullWaterLevel);
        level?.Paint(LiquidConverter);
        liquidEffectController = Owner.Add<ConverterLiquidEffectController>();
        liquidEffectController.EndColor = DataHub.Instance.PipesData.GetConverterLiquidEffectColor(LiquidConverter);
    }

    private void ShowLevel(bool isFull)
    {
        if (level is null)
            return;
        float seconds = Length / DataHub.Instance.PipesData.WaterSpeed;
        level.Move(isFull, seconds, Ease.InOutSine, this);
        vibration.PlayVibration(HapticType.LightImpact, seconds);
    }
}
