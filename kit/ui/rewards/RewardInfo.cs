namespace Modules.UiKit;

/// <summary>An entry of a list of the rewards pool.</summary>
public sealed class RewardInfo
{
    [Authored]
    private string id = "";

    [Authored]
    private bool isActive = true;

    public RewardInfo() { }

    public RewardInfo(string id, bool isActive = true) => (this.id, this.isActive) = (id, isActive);

    /// <summary>What the content database knows it by.</summary>
    public string Id => id;

    /// <summary>Others are never drawn.</summary>
    public bool IsActive => isActive;

    public override string ToString() => id;
}
