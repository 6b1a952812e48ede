using Modules.General;

namespace Modules.UiKit;

// The slot is drawn first, and paid at once. Everything else only shows it.
public partial class RouletteScreen
{
    protected virtual void Spin()
    {
        IsInIdle = false;
        HideSpinButtons();
        lastWinElement?.HideWinEffect();
        DisposeSpinSound();
        spinSoundWrapper = spinSound?.Play(_ => spinSoundWrapper = null);
        flyingCollectSound?.Play();
        var winner = Draw();
        int index = currentRewards.IndexOf(winner);
        lastWinElement = elements[index];
        RouletteService.SpinsCount++;
        ApplyRewards(winner);
        PlaySpinEffect(rouletteData.RotateDuration - 1);
        PlaySpinAnimation(rouletteData.AngleForSegment(index), rouletteData.RotateDuration)
            .Then(() => ShowReward(winner.reward))
            .Wait(PauseAfterSpin)
            .OnComplete(() =>
            {
                RefreshVisual();
                RefreshSpinButtons();
                IsInIdle = true;
            });
    }

    /// <summary>The player has it from now on. Things are there once, money comes again.</summary>
    protected virtual void ApplyRewards(RouletteRewardContainer container)
    {
        var reward = container.reward;
        settings.OnRewardClaimed?.Invoke(reward);
        if (reward.Type != RewardType.Content)
            return;
        reward.MarkAsReceived();
        container.isActive = false;
        SaveRewards();
    }

    protected virtual void CreatePopupUnlock(IPopupUnlockSettings popupSettings) => UiManager?.Show(UiPopupType.Unlock, popupSettings, null);

    /// <summary>To an angle, the whole turns included.</summary>
    protected virtual Tween PlaySpinAnimation(float angle, float duration)
    {
        float start = rouletteData.StartFor(angle, rotateTransform.LocalAngles.Z);
        return Tween
            .Value(start, angle, duration, degrees => rotateTransform.LocalAngles = new Vector3(0, 0, degrees), rouletteData.SpinCurve)
            .Unscaled()
            .For(this)
            .EndsWith(this);
    }

    protected virtual void PlaySpinEffect(float duration)
    {
        spinEffect.Play();
        Tween.After(duration, () => spinEffect.Stop()).For(this).EndsWith(this);
    }

    private RouletteRewardContainer Draw()
    {
        var order = RouletteService.SpinsOrder;
        int spin = RouletteService.SpinsCount;
        // What the order names may have been won already.
        return settings.IsRewardOrderReserved && spin < order.Count && currentRewards.ElementAtOrDefault(order[spin]) is { isActive: true } reserved
            ? reserved
            : rouletteData.GetRandomSpinReward(currentRewards.FindAll(static slot => slot.isActive));
    }

    private void ShowReward(Reward reward)
    {
        rewardGetSound?.Play();
        lastWinElement?.ShowWinEffect();
        CreatePopupUnlock(PopupUnlockSettings.For(reward, () => OnRewardShown(reward)));
    }

    private void OnRewardShown(Reward reward)
    {
        lastWinElement?.HideWinEffect();
        if (reward.Type == RewardType.Currency)
            moneyWidget.SetValueAfterFlight(settings.GetCurrency(), lastWinElement!.Prize);
        if (!currentRewards.Exists(static slot => slot.isActive))
            Hide();
    }

    private void DisposeSpinSound()
    {
        Services.SoundManager?.Stop(spinSoundWrapper);
        spinSoundWrapper = null;
    }
}
