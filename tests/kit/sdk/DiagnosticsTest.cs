using System.Diagnostics;
using Modules.General;
using Modules.General.Assertions;
using Assert = Xunit.Assert;
using Check = Modules.General.Assertions.Assert;

namespace Tests.Kit;

public sealed class DiagnosticsTest : EngineTest
{
    private readonly ContentFixture content = new();
    private int shown;

    public DiagnosticsTest() => CustomGUI.OnDebugGUI += () => shown++;

    [Fact]
    public void Five_quick_clicks_in_the_corner_switch_the_overlay_once()
    {
        Overlay();
        Click(5, secondsBetween: 0.3);
        Assert.Equal(1, shown);
        Click(1, secondsBetween: 0.3);
        Assert.Equal(2, shown);
        Click(4, secondsBetween: 0.3);
        Frame();
        Assert.Equal(5, shown);

        Click(5, secondsBetween: 0.6);
        Click(5, secondsBetween: 0.3, x: 900);
        Assert.Equal(5, shown);
    }

    [Fact]
    public void The_right_button_switches_it_and_the_game_hears_no_pointer()
    {
        Overlay();
        Keys.Report(Key.RightButton);
        Frame();
        Assert.Equal((1, false), (shown, Pointer.SendsEvents));
        Frame();
        Keys.Report(Key.RightButton);
        Frame();
        Assert.Equal((2, true), (shown, Pointer.SendsEvents));
    }

    [Fact]
    public void On_a_telephone_four_fingers_switch_it_however_long_they_stay()
    {
        Overlay();
        Pointer.ReportFingers(4);
        Frame();
        Assert.Equal(0, shown);
        CustomGUI.IsDevicePlatform = true;
        Frames(3);
        Assert.Equal(3, shown);
        Pointer.ReportFingers(3);
        Frame();
        Pointer.ReportFingers(4);
        Frame();
        Assert.Equal(4, shown);
    }

    [Fact]
    public void Players_have_neither_overlay_nor_log()
    {
        Application.IsDevelopment = false;
        var overlay = Overlay();
        Frame();
        Assert.False(overlay.Exists());
        CustomDebug.LogError("never written");
    }

    [Fact]
    public void A_format_that_does_not_fit_its_values_is_logged_as_it_stands()
    {
        CustomDebug.LogErrorFormat("{0} of {1}", 3);
        Assert.Equal(["{0} of {1}"], TakeErrors());
    }

    [Fact]
    public void A_failed_check_says_what_it_expected_and_where_it_stands()
    {
        var failure = Assert.Throws<AssertionException>(static () => Check.AreEquals(3, 4));
        Assert.Equal("Assertion exception.\nExpected: '4'\nBut was: '3'", failure.Message);
        failure = Assert.Throws<AssertionException>(static () =>
        {
            Hidden();
            // A last call would leave no trace of this one in a release build.
            GC.KeepAlive(null);
        });
        Assert.Equal("mine", failure.Message);
        Assert.DoesNotContain(nameof(Hidden), failure.StackTrace);
        Assert.Contains(nameof(DiagnosticsTest), failure.StackTrace);
    }

    [DebuggerHidden]
    private static void Hidden() => Check.IsTrue(false, "mine");

    protected override void CleanUp() => content.Dispose();

    private CustomGUI Overlay()
    {
        content.Write("Overlay.yaml", "CustomGUI: { shouldStopTouches: yes, clicksRectMaxRelativePosition: [0.1, 0.1] }");
        return Assets.Load<CustomGUI>("Overlay")!.Copy();
    }

    private static void Click(int times, double secondsBetween, float x = 5)
    {
        for (int i = 0; i < times; i++)
        {
            Pointer.Report(new Vector2(x, 5), true);
            Pointer.Report(new Vector2(x, 5), false);
            Keys.Report(Key.LeftButton);
            Frame(secondsBetween);
        }
    }
}
