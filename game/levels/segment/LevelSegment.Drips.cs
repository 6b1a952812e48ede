using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

/// <summary>What is spilled over the room meets the plumber's hat sooner or later.</summary>
public sealed partial class LevelSegment
{
    /// <summary>From his feet to the tap on his cap.</summary>
    private const float HatHeight = 8.4f;

    private void MindDrips()
    {
        if (GetBelow<DripEdge>() is not { } edge)
            return;
        // While liquid is on its way all look at that.
        edge.FindHat = () =>
            LiquidFront is null && SegmentCharactersState?.IsWaiting(RoleInLevel.Plumber) == true ? PlumberTransform.Position + new Vector3(0, HatHeight, 0) : null;
        edge.OnHatMet += liquid => SegmentCharactersState?.Startle(
            RoleInLevel.Plumber,
            liquid switch
            {
                LiquidType.Fire => CharactersState.FireOnHead,
                LiquidType.Acid => CharactersState.AcidOnHead,
                _ => CharactersState.WaterOnHead,
            }
        );
    }
}
