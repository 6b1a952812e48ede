namespace Kvor.Services;

public enum RouletteRewardType
{
    None = 0,
    Cannon = 1,
    Grindable = 2,
    Grinder = 3,
    Target = 4,
    Currency = 5,
}
