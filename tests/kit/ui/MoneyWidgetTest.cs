using Modules.UiKit;

namespace Tests.Ui;

public sealed class MoneyWidgetTest : EngineTest
{
    private readonly ContentFixture content = new();

    protected override void CleanUp() => content.Dispose();

    [Fact]
    public void Coins_that_are_cut_short_do_not_bring_back_their_sum()
    {
        content.Write("Money.yaml", """
            CanvasRect:
            MoneyWidget: { moneyText: Text, bounceRoot: ., currencyIcon: Icon, visualMoneyTemplate: Coin }
            children: { Text: { Label: }, Icon: { size: 50, Image: }, Coin: { size: 50, active: no, Image: } }
            """);
        var money = Assets.Load<MoneyWidget>("Money")!.Copy();
        money.SetValueAfterFlight(40, money.Transform);
        Frame(0.1);
        Assert.Equal(0, money.MoneyCount);
        money.SetValueWithBounce(15);
        money.CreateVisualMoney(money.Transform, 0);
        Frames(20, 0.1);
        Assert.Equal(15, money.MoneyCount);
        money.SetValueAfterFlight(60, money.Transform);
        Frames(20, 0.1);
        Assert.Equal(60, money.MoneyCount);
    }
}
