using Kvor.Services;
using Modules.General;
using Modules.UiKit;
using Quellan.Data;
using Quellan.Level;

/// <summary>How a level ends, and what it pays.</summary>
public sealed partial class LevelService
{
    /// <summary>By segment: one that is begun again pays once.</summary>
    private readonly Dictionary<int, int> customMoney = [];

    public int CustomLevelResultMoneyAmount
    {
        get => customMoney.Values.Sum();
        set => customMoney[ActiveLevel?.CurrentSegmentIndex ?? 0] = value;
    }

    public void StopAndFinishLevel(bool isWin, int lastSegmentIndex) => FinishLevel(isWin, lastSegmentIndex);

    /// <summary>A won level leads to the next one; a lost one stays the current.</summary>
    public void FinishLevel(bool isWin, int lastSegmentIndex)
    {
        if (isWin)
            events.LevelEvents.FinishLevel(CommonEvents.LevelResult.Complete);
        lastLevelGroupCache = CurrentCacheInfo;
        DisposeActiveLevel();
        if (isWin)
        {
            // The player's level number goes up here; a group that is done is followed by the one of the new number.
            events.ResultEvents.PrepareLevelExit();
            levelGroupCache.currentLevelIndexInGroup++;
            if (levelGroupCache.IsLevelGroupDone)
                SetActualActiveLevelGroup();
        }
        LastLevelResult = isWin ? CommonEvents.LevelResult.Complete : CommonEvents.LevelResult.Fail;
        if (isWin)
            playerDataService.WasMenuAnimationShown = false;
        SwitchToResult();
        // The old level is gone when this frame ends; what it was made of makes room for the next.
        Tween.After(
            0.1f,
            () =>
            {
                Assets.ReleaseUnused();
                ReadAhead();
            }
        );
    }

    private void SwitchToResult()
    {
        if (GameManager.InstanceIfExist?.Sequencer is not { } sequencer)
            return;
        var money = DataHub.Instance.Levels.SettingsMoney;
        bool isBonus = lastLevelGroupCache.isBonus;
        int stars = LevelMistakes?.GetStarsCountForLevel() ?? 0;

        if (sequencer.GetState(isBonus ? "ResultBonus" : State.ResultWin) is { } state)
        {
            int collected = lastLevelGroupCache.levelSpecialType == LevelContentType.Dungeon ? CustomLevelResultMoneyAmount : LevelCollectiblesHandler.CollectedCoins;
            int coins = collected + stars * (isBonus ? money.bonusMoneyReward : money.maxMoneyReward);
            int debt = owed.Owe(Reward.CreateCurrencyReward(coins, icon: null));
            state.Settings = new ResultUnlockSettings
            {
                CurrentStarsCount = currency.GetStars(),
                CurrentShapeStarsCount = 1,
                NextShapeStarsCount = static () => 1,
                GetCurrency = currency.GetMoney,
                OnHide = sequencer.CloseCurrentState,
                CoinsReward = coins,
                CoinsRewardMultiplier = isBonus ? money.bonusMoneyMultiplier : money.moneyMultiplier,
                StarsReward = stars,
                OnGetCoins = amount => owed.Pay(debt, Reward.CreateCurrencyReward(amount, icon: null)),
                OnRewardComplete = static () => CustomDebug.Log("OnRewardComplete"),
            };
        }
        sequencer.ExecuteTransition(isBonus ? "ResultBonus" : Transition.ToResult);
    }
}
