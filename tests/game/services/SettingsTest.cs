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
        var services = typeof(ServicesHub).GetProperties(BindingFlags.Public | BindingFlags.Instance).Select(static one => one.GetValue(ServicesHub.Instance));
        Assert.Equal(18, services.OfType<object>().Distinct().Count());
    }

    [Fact]
    public void Remote_tests_win_over_settings()
    {
        var (hose, shop) = (Data.HoseData, Data.Shop);
        hose.UpdateFingerOffset(1);
        Assert.Equal(1, hose.FingerOffset);
        var test = new AbTestData { hoseMovementType = HoseMovementType.None, hoseDirectMovementOffset = 0, firstSlotBuyPrice = 7, premiumSlot = 9 };
        hose.UpdateAbTestValues(test);
        shop.UpdateAbTestValues(test);
        Assert.Equal((HoseMovementType.None, 0, new Vector2(0, 2.5f)), (hose.MovementType, hose.FingerOffset, hose.HoseMovementOffset));
        Assert.Equal((7, 9, 500), (shop.ShopBuyFirstSlotPrice, shop.PowermeterPremiumSlot, shop.AdReward));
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
