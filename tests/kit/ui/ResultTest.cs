using System.Reflection;
using Modules.General;
using Modules.UiKit;
using static Modules.General.RewardedVideoShowingAdsState;

namespace Tests.Ui;

public sealed class ResultTest : EngineTest
{
    private readonly Adverts adverts = (Adverts)(object)DispatchProxy.Create<IAdvertisingManager, Adverts>();
    private readonly List<int> paid = [];

    public ResultTest()
    {
        Services.CreateServiceSingleton<IAdvertisingManager, Adverts>(adverts);
        Services.CreateServiceSingleton<IUiManager, QuickPlayer>((QuickPlayer)(object)DispatchProxy.Create<IUiManager, QuickPlayer>());
    }

    /// <summary>Where nothing is offered Escape leads on, too. A film may be closed early, and its reward be told afterwards, even twice.</summary>
    [Theory]
    [InlineData(RewardedVideoShowingAdsState.None, "Escape", 50)]
    [InlineData(FreeReward, "Free", 150)]
    [InlineData(Rewarded, "No thanks", 50)]
    [InlineData(Rewarded, "Film", 150)]
    public void Every_offer_has_a_button_that_pays_once(RewardedVideoShowingAdsState offer, string button, int coins)
    {
        var screen = Show(offer);
        Press(screen, button);
        foreach (var result in (AdActionResultType[])[AdActionResultType.Skip, AdActionResultType.Success, AdActionResultType.Success])
            adverts.Answer?.Invoke(result);
        Assert.Equal([coins], paid);
    }

    [Fact]
    public void Whoever_still_clicks_on_what_was_there_before_starts_no_film()
    {
        var screen = Show(Rewarded, frames: 12);
        var film = Buttons(screen).Find(static one => one.Owner.Name == "Film")!;
        Assert.Equal((1, false), (film.GetAbove<CanvasGroup>()!.Alpha, film.CanBeUsed));
        Frames(3, 0.1);
        Assert.True(film.CanBeUsed);
    }

    [Fact]
    public void A_reward_that_is_told_when_its_screen_has_gone_does_no_harm()
    {
        var screen = Show(Rewarded);
        Press(screen, "Film");
        screen.Owner.DestroyNow();
        adverts.Answer!(AdActionResultType.Success);
        Assert.Empty(paid);
    }

    /// <summary>Whoever has as many as that already is not stuck either. Where it was the last prize there is nothing to count afterwards.</summary>
    [Theory]
    [InlineData(4, 0)]
    [InlineData(5, 1)]
    public void Stars_win_a_prize_once(int had, int left)
    {
        int stars = had;
        var screen = Show(RewardedVideoShowingAdsState.None, new ResultUnlockSettings
        {
            FirstShowStarsReward = true,
            StarsRewardType = UiScreenResultUnlock.StarsRewardType.Content,
            CurrentStarsCount = had,
            StarsReward = 1,
            CurrentShapeStarsCount = 5,
            OnGetStars = more => stars += more,
        });
        Frames(60, 0.1);
        Assert.Equal(left, stars);
        var labels = new List<Label>();
        screen.GetBelow(labels);
        Assert.DoesNotContain(labels, static label => label.Owner.Name == "Count");
    }

    private UiScreenResultUnlock Show(RewardedVideoShowingAdsState offer, ResultUnlockSettings? settings = null, int frames = 20)
    {
        adverts.Offer = offer;
        new SceneObject("Eye").Add<Camera>().OrthographicSize = Screen.Height / 2f;
        var screen = Assets.Load<UiScreenResultUnlock>("Scenes/Flow/Result")!.Copy();
        screen.Initialize(settings ?? new ResultUnlockSettings { CoinsReward = 50, CoinsRewardMultiplier = 3, OnGetCoins = paid.Add }, null);
        screen.Show(null, null);
        Frames(frames, 0.1);
        return screen;
    }

    private static void Press(UiScreenResultUnlock screen, string name)
    {
        if (name == "Escape")
        {
            screen.GoBack();
            return;
        }
        Buttons(screen).Find(one => one.Owner.Name == name && one.CanBeUsed)!.Click();
    }

    private static List<Button> Buttons(UiScreenResultUnlock screen)
    {
        var buttons = new List<Button>();
        screen.GetBelow(buttons);
        return buttons;
    }

    /// <summary>Closes each popup as soon as it comes.</summary>
    public class QuickPlayer : DispatchProxy
    {
        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
        {
            args!.OfType<IPopupUnlockSettings>().FirstOrDefault()?.OnScreenHide?.Invoke();
            return null;
        }
    }

    public class Adverts : DispatchProxy
    {
        public RewardedVideoShowingAdsState Offer { get; set; }

        public Action<AdActionResultType>? Answer { get; private set; }

        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
        {
            if (targetMethod!.Name == nameof(IAdvertisingManager.TryShowAdByModule))
                Answer = (Action<AdActionResultType>?)args![2];
            return targetMethod.Name == nameof(IAdvertisingManager.GetPlacementSettings) ? new RewardedVideoPlacementSettings { showAdsState = Offer } : null;
        }
    }
}
