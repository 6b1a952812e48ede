using Kvor.Services;

namespace Quellan.Roulette;

/// <summary>A slot of the older wheel. Each kind of prize has a look of its own there.</summary>
public sealed class RouletteElement : Component
{
    [Service] private IShopService shop;

    [Authored] private Image back;
    [Authored] private RewardVisual[] rewardVisuals = [];
    [Authored] private ParticleEffect idleRewardEffect;

    private RouletteRewardInfo? reward;

    public void SetupReward(RouletteRewardInfo info) => reward = info;

    /// <exception cref="InvalidOperationException">It has no prize, or one that this wheel cannot show.</exception>
    public void RefreshVisual()
    {
        string text = reward switch
        {
            CurrencyRouletteRewardInfo money => money.UiRewardText,
            CannonRouletteRewardInfo => "",
            _ => throw new InvalidOperationException($"{this} cannot show {reward?.GetType().Name ?? "nothing"}: set it up with coins or a plumber."),
        };
        foreach (var visual in rewardVisuals)
            visual.root.IsActive = visual.type == reward.Type;
        if (Array.Find(rewardVisuals, visual => visual.type == reward.Type) is not { } shown)
            return;
        bool isAvailable = reward.IsAvailable(shop);
        (shown.availableRoot.IsActive, shown.claimedRoot.IsActive) = (isAvailable, !isAvailable);
        shown.textInfo?.Text = text;
    }

    public void ShowWinEffect() => idleRewardEffect.Play();

    public void HideWinEffect() => idleRewardEffect.Stop();

    public void SetBackColor(Color color) => back.Color = color;

    protected override void Created() => HideWinEffect();

    protected override void Destroyed() => Tweens.Kill(this);

    /// <param name="claimedRoot">Takes the place of <paramref name="availableRoot"/> once the prize is the player's.</param>
    public sealed record RewardVisual(
        RouletteRewardType type,
        SceneObject root,
        Image activeIcon,
        Image claimedIcon,
        Label? textInfo,
        SceneObject availableRoot,
        SceneObject claimedRoot
    );
}
