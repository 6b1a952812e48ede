namespace Modules.UiKit;

public enum RewardType
{
    Currency = 0,
    Content = 1,
}
