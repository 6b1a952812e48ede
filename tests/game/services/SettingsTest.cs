using System.Reflection;
using Kvor.Services;
using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

namespace Tests.Game;

/// <summary>The hub with the game's own settings.</summary>
public sealed class SettingsTest : EngineTest
{
    private static DataHub Data => DataHub.Instance;

    [Fact]
    public void Every_service_comes_when_somebody_asks_for_it()
    {
        var services = typeof(ServicesHub).GetProperties(BindingFlags.Public | BindingFlags.Instance);
        Assert.Equal(services.Length, services.Select(static one => one.GetValue(ServicesHub.Instance)).OfType<object>().Distinct().Count());
    }

    [Fact]
    public void Only_what_a_remote_test_sent_takes_the_place_of_settings()
    {
        var (hose, shop) = (Data.HoseData, Data.Shop);
        hose.UpdateFingerOffset(1);
        var record = AbTestData.FromSettings();
        Assert.Equal((Vector2.Zero, 1, 500), (record.hoseMovementOffset, record.hoseDirectMovementOffset, record.adReward));
        Assert.Empty(record.levelsGroupsInfos);

        record.hoseMovementType = HoseMovementType.None;
        (record.adReward, record.firstSlotReward, record.secondSlotReward, record.premiumSlotReward) = (1, 2, 3, 4);
        (record.firstSlotBuyPrice, record.secondSlotBuyPrice, record.firstSlot, record.secondSlot, record.premiumSlot) = (5, 6, 7, 8, 9);
        hose.UpdateAbTestValues(record);
        shop.UpdateAbTestValues(record);
        Assert.Equal((HoseMovementType.None, 1, 4, 9), (hose.MovementType, hose.FingerOffset, shop.ShopPremiumReward, shop.PowermeterPremiumSlot));
        Assert.Equivalent(record, AbTestData.FromSettings(), strict: true);
    }

    [Fact]
    public void The_power_meter_has_three_hits_and_slots_that_may_hold_no_skins()
    {
        var meter = ServicesHub.Instance.PowerMeterService;
        Assert.Equal([true, true, true, false], Enumerable.Range(0, 4).Select(_ => meter.TryHit()));
        Assert.True(meter.HasLockedRewardItems());
        meter.Reset();
        Assert.True(meter.CanHit());

        Assert.Empty(Data.PowerMeter.GetItemRewardOrderData(0));
        Assert.Equal([.. Data.PowerMeter.GetItemRewardOrderData(2), .. Data.PowerMeter.GetItemRewardOrderData(1)], Data.PowerMeter.GetItemRewardOrderData());
        Assert.Throws<ArgumentOutOfRangeException>("slotIndex", static () => Data.PowerMeter.GetTicketsRewardData(3));
    }

    [Fact]
    public void What_settings_do_not_know_is_told()
    {
        Assert.Equal(Data.PipesData.GetPipeLiquidColor(LiquidType.Water).coreColor, Data.PipesData.GetPipeLiquidColor(LiquidType.None).coreColor);
        Assert.Null(Data.Connectors.GetMovableTemplateByType(ConnectorType.None));
        Assert.Null(Data.Characters.GetCharacterTemplateByType(PlumberSkinType.None));
        Assert.Equal(["connector None not presented in data", "character None not presented in data"], TakeErrors());
    }
}
