namespace Modules.Builder;

/// <summary>What happens with the town's decorations.</summary>
public sealed class BuilderDecorEvents
{
    public event Action<DecorObject[]>? OnUpdateDecorObjects;
    public event Action? DecorScrollRequest;
    public event Action<DecorObject>? ItemOpened;
    public event Action<DecorCell>? PreviewOpened;
    public event Action<RewardedVideoSucceededInfo>? RewardedVideoSucceeded;

    public void UpdateDecorObjects(DecorObject[] objects) => OnUpdateDecorObjects.Raise(objects);

    public void RequestDecorScroll() => DecorScrollRequest.Raise();

    public void OpenItem(DecorObject decorObject) => ItemOpened.Raise(decorObject);

    public void PreviewOpen(DecorCell cell) => PreviewOpened.Raise(cell);

    public void SucceedRewardedVideo(RewardedVideoSucceededInfo info) => RewardedVideoSucceeded.Raise(info);

    public sealed record RewardedVideoSucceededInfo(string? adPlacement, string rewardName);
}
