namespace Quellan.Data;

/// <summary>An amount of money that is drawn from a range, in steps.</summary>
public sealed class CashRangeRewardData
{
    /// <summary>The lowest and the highest.</summary>
    [Authored] private int[] cashRange = [100, 300];

    [Authored] private int cashStep = 10;

    public CashRangeRewardData() { }

    public CashRangeRewardData(int min, int max, int step) => (cashRange, cashStep) = ([min, max], step);

    /// <summary>Without steps it is always the highest.</summary>
    public int Generate()
    {
        if (cashStep < 1)
            return cashRange[1];
        int steps = (cashRange[1] - cashRange[0]) / cashStep;
        return cashRange[0] + cashStep * Chance.Between(0, steps + 1);
    }
}
