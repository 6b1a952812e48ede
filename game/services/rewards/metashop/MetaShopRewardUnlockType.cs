namespace Kvor.Services;

public enum MetaShopRewardUnlockType
{
    None = 0,
    Tickets = 1,
    Ads = 2,
}
