namespace Modules.UiKit;

/// <summary>How the wheel looks and turns.</summary>
public sealed class RouletteData : Asset
{
    private const float Round = 360;

    /// <summary>Of the slots, in turn.</summary>
    [Authored] private Color[] alternationSegmentColors = [];

    /// <summary>Degrees of one slot.</summary>
    [Authored] private float anglesLimitForSegment;

    /// <summary>Whole turns before it stops.</summary>
    [Authored] private int additionalRoundsForSpin;

    [field: Authored] public float RotateDuration { get; }
    [field: Authored] public Curve SpinCurve { get; }

    public Color FindSegmentColor(int index) => alternationSegmentColors.Length == 0 ? Color.White : alternationSegmentColors[index % alternationSegmentColors.Length];

    /// <summary>Each by its weight.</summary>
    /// <exception cref="InvalidOperationException">There is nothing to win.</exception>
    public RouletteRewardContainer GetRandomSpinReward(IReadOnlyList<RouletteRewardContainer> slots)
    {
        int left = Chance.Between(0, slots.Sum(static slot => slot.weight));
        foreach (var slot in slots)
        {
            left -= slot.weight;
            if (left < 0)
                return slot;
        }
        return slots.Count > 0 ? slots[0] : throw new InvalidOperationException($"Randomized reward is NULL in {this}");
    }

    /// <summary>Degrees to which the wheel turns, so that the middle of a slot stands under the pointer.</summary>
    public float AngleForSegment(int index) => anglesLimitForSegment * (index + 0.5f) + additionalRoundsForSpin * Round;

    /// <summary>The angle at which the wheel stands, written so that there are always all the whole turns from there to <paramref name="goal"/>, and less than one more.</summary>
    public float StartFor(float goal, float angle)
    {
        float rest = (goal - angle) % Round;
        return goal - additionalRoundsForSpin * Round - (rest < 0 ? rest + Round : rest);
    }
}
