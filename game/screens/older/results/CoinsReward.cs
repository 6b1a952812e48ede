using Kvor.Services;

namespace Kvor.Gui;

/// <summary>The part of an older result that counts a level's coins up, offers more of them for a film, and pays them.</summary>
public sealed class CoinsReward : Component
{
    private const float Seconds = 0.5f;
    private const string VideoPlacement = "ResultCoinsReward";

    [Authored] private ParticleEffect confettiVfx;
    [Authored] private CoinsFlightController coins;

    /// <summary>Takes all touches once the film has been seen.</summary>
    [Authored] private Image antiTapperImage;

    [Authored] private SceneObject coinsRewardRoot;
    [Authored] private Label rewardCounterText;
    [Authored] private Label additionalRewardText;
    [Authored] private CancellableRewardVideoButton getRewardButton;
    [Authored] private string sound;

    [Service] private ISoundsService sounds;
    [Service] private IOwedRewards owedRewards;

    private int baseReward;
    private int multiplier;
    private int reward;
    private int debt;

    public CancellableRewardVideoButton Button => getRewardButton;

    /// <summary>From now on the coins belong to the player, whatever happens to the screen.</summary>
    public void Begin(int coinsOfLevel, int multiplier)
    {
        (baseReward, reward, this.multiplier) = (coinsOfLevel, coinsOfLevel, multiplier);
        debt = owedRewards.Owe(Coins(reward));
        additionalRewardText.Text = MoneyFormat.GetString(reward + GetExtraTicketsRewardInfo());
        rewardCounterText.Text = "0";
        antiTapperImage.Owner.IsActive = false;
        getRewardButton.Initialize(VideoPlacement);
    }

    /// <summary>What a film adds.</summary>
    public int GetExtraTicketsRewardInfo() => baseReward * (multiplier - 1);

    public void SetVisible(bool isVisible) => coinsRewardRoot.IsActive = getRewardButton.Owner.IsActive = isVisible;

    public void Show()
    {
        ShowTicketsReward(baseReward, 0);
        sounds.Play(sound);
        SetVisible(true);
        confettiVfx.Stop();
        confettiVfx.Play();
    }

    /// <summary>The film was seen: the rest is counted on top.</summary>
    public void AddExtra(Action counted)
    {
        antiTapperImage.Owner.IsActive = true;
        int extra = GetExtraTicketsRewardInfo();
        reward += extra;
        ShowTicketsReward(extra, baseReward).OnComplete(counted);
    }

    /// <summary>The coins fly to their counter, and are the player's.</summary>
    public void Pay(Action paid)
    {
        coinsRewardRoot.IsActive = coins.Owner.IsActive = true;
        getRewardButton.Owner.IsActive = false;
        coins.ProcessCoinsAnimation(
            coinsRewardRoot.Transform,
            () =>
            {
                owedRewards.Pay(debt, Coins(reward));
                HideReward(Seconds)
                    .OnComplete(() =>
                    {
                        coins.Owner.IsActive = coinsRewardRoot.IsActive = false;
                        paid();
                    });
            }
        );
    }

    /// <summary>Counts on from what is there.</summary>
    public Sequence ShowTicketsReward(int reward, int have) =>
        coinsRewardRoot
            .ScaleTo(1, Seconds)
            .With(Tween.Value((float)have, have + reward, Seconds, count => rewardCounterText.Text = MoneyFormat.GetString((int)count)))
            .Unscaled()
            .For(this)
            .EndsWith(this);

    public Tween HideReward(float duration) => coinsRewardRoot.ScaleTo(0, duration).Unscaled().For(this).EndsWith(this);

    protected override void Disabled() => Tweens.Kill(this);

    private static Modules.UiKit.Reward Coins(int amount) => Modules.UiKit.Reward.CreateCurrencyReward(amount, icon: null);
}
