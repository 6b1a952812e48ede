using Modules.UiKit;

namespace Tests.Ui;

public sealed class DynamicElementTest : EngineTest
{
    private readonly ContentFixture content = new();

    protected override void CleanUp() => content.Dispose();

    [Fact]
    public void A_screen_is_there_when_its_last_part_has_arrived_and_parts_arrive_at_once_when_it_goes()
    {
        content.Write(
            "Screen.yaml",
            """
            CanvasRect:
            DynamicElementsSequence: { showDelay: 0.2, showDynamicElementDelays: [{ animationTween: Early, delay: 0.1 }, { animationTween: Late, delay: 0.3, loops: 2 }] }
            children:
              Early: { DynamicElement: { animationsSettings: [{ target: Early/Coin, type: Scale, duration: 0.5 }] }, children: { Coin: } }
              Late: { DynamicElement: { animationsSettings: [{ target: Late/Coin, type: Scale, duration: 0.2 }] }, children: { Coin: } }
            """
        );
        var screen = Assets.Load<DynamicElementsSequence>("Screen")!.Copy();
        int shown = 0;
        screen.OnUiItemShown += () => shown++;
        screen.PlayShowTransition();
        var coin = screen.Transform.Child(0).Child(0);
        Assert.Equal(0, coin.LocalScale.X);
        for (int i = 0; i < 8; i++)
            Frame(0.1);
        Assert.Equal((1, 0), (coin.LocalScale.X, shown));
        Frame(0.1);
        Frame(0.1);
        Assert.Equal(1, shown);

        screen.PlayShowTransition();
        Frame(0.1);
        screen.Owner.IsActive = false;
        Assert.Equal(1, coin.LocalScale.X);
    }
}
