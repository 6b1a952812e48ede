namespace Kvor.Services;

/// <summary>How far the stars of a level have brought the player towards a reward.</summary>
public sealed record UnlockItemProgress(IRewardItem RewardItem, int StartStarsCount, int EndStarsCount);
