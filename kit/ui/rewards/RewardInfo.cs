namespace Modules.UiKit;

/// <summary>An entry of a list of the rewards pool. In content its id will do.</summary>
/// <param name="Id">What the content database knows it by.</param>
/// <param name="IsActive">Others are never drawn.</param>
public sealed record RewardInfo(string Id, bool IsActive = true) : IContentForm<RewardInfo>
{
    public static RewardInfo Read(ContentValue value)
    {
        if (!value.IsMap)
            return new RewardInfo(value.As<string>());
        var (id, isActive) = value.As<Written>();
        return new RewardInfo(id, isActive);
    }

    private sealed record Written(string Id, bool IsActive = true);
}
