using Kvor.Gui;
using static Kvor.Gui.CustomFade.FadeType;

namespace Tests.Game;

public sealed class FadeTest : EngineTest
{
    private readonly List<string> told = [];

    /// <summary>One request comes while the picture is being covered, and another one out of the first one's change. The player sees the game again all the same.</summary>
    [Theory]
    [InlineData(DefaultFade, DefaultFade)]
    [InlineData(DefaultFade, WaveFade)]
    [InlineData(WaveFade, DefaultFade)]
    [InlineData(WaveFade, WaveFade)]
    public void Whoever_asks_is_served_and_nothing_stays_dark(CustomFade.FadeType first, CustomFade.FadeType others)
    {
        var canvas = CanvasRect.New("canvas");
        canvas.Owner.Add<Canvas>();
        var fade = Assets.Load<CustomFade>("Prefabs/Gui/Fade")!.Copy(canvas);
        Frame();
        CustomFade.Cover(first, () =>
        {
            told.Add("first");
            CustomFade.Cover(others, () => told.Add("nested"), () => told.Add("nested out"));
        }, () => told.Add("first out"));
        Frame(0.1);
        CustomFade.Cover(others, () => told.Add("second"), () => told.Add("second out"));
        Assert.Empty(told);
        Frames(130);
        Assert.Equal(["first", "first out", "nested", "nested out", "second", "second out"], told.Order());
        var cover = fade.Get<Image>()!;
        Assert.Equal((0f, false), (cover.Alpha, cover.TakesPointer));
        Assert.DoesNotContain(fade.Transform.Children, static child => child.Owner.IsActive);
        // And once more, whatever fails in the dark.
        CustomFade.Cover(others, static () => throw new InvalidOperationException("broken"), () => told.Add("again"));
        Frames(120);
        Assert.Equal(("again", 0f), (told[^1], cover.Alpha));
        Assert.Single(TakeErrors());
    }

    /// <summary>Whoever leaves as soon as the popup above his screen is gone must not press anything more there.</summary>
    [Fact]
    public void A_wave_right_behind_a_blind_lets_no_press_through()
    {
        var canvas = CanvasRect.New("canvas");
        canvas.Owner.Add<Canvas>();
        var cover = Assets.Load<CustomFade>("Prefabs/Gui/Fade")!.Copy(canvas).Get<Image>()!;
        Frame();
        CustomFade.Cover(DefaultFade, () => told.Add("blind"));
        while (told.Count == 0)
            Frame();
        CustomFade.Cover(WaveFade, () => told.Add("wave"));
        for (; told.Count == 1; Frame())
            Assert.True(cover.TakesPointer);
    }

    [Fact]
    public void A_panel_tells_when_it_is_dark_and_when_it_is_gone()
    {
        var panel = Assets.Load<FadePanel>("Prefabs/Gui/Common/Gui_Common_FadePanel")!.Copy();
        var group = panel.Get<CanvasGroup>()!;
        panel.FadeInFinished += _ => told.Add($"dark {group.Alpha}");
        panel.FadeOutFinished += _ => told.Add($"gone {group.Alpha}");
        panel.Run(0.2f);
        Frames(30);
        panel.Run(0.2f);
        Frames(30);
        Assert.Equal(["dark 1", "gone 0", "dark 1", "gone 0"], told);
    }
}
