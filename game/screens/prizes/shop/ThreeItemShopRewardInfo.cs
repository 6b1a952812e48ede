using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>One offer of the stall: for coins, or for a film.</summary>
public sealed record ThreeItemShopRewardInfo(Reward Reward, int Price, bool IsAds);
