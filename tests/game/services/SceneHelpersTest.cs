using Kvor.Services;

namespace Tests.Game;

public sealed class SceneHelpersTest : EngineTest
{
    [Fact]
    public void One_picture_for_each_press_of_both_keys()
    {
        new SceneObject("camera man").Add<Screenshot>();
        var pictures = new List<string?>();
        foreach (bool isHeld in new[] { true, true, false, true })
        {
            Keys.ReportHeld(Key.S, true);
            Keys.ReportHeld(Key.C, isHeld);
            Frame();
            pictures.Add(Path.GetFileName(Screen.WantedPicture));
            Screen.WantedPicture = null;
        }
        Assert.Equal(["Screenshot_1080x1920_0.png", null, null, "Screenshot_1080x1920_1.png"], pictures);
    }

    [Fact]
    public void Strangers_never_hear_of_each_other()
    {
        var door = Ball("door").Add<Bell>();
        using var content = new ContentFixture();
        content.Write("Guest.yaml", "children: { Guest: { BoxCollider: , IgnoreCollisions: { with: Door } }, Door: { BoxCollider: } }");
        var pair = Assets.Load<SceneObject>("Guest")!.Copy();
        var bell = pair.Transform.Child(1).Owner.Add<Bell>();
        Frames(3);
        // Each meets the ball outside, and not the other.
        Assert.Equal((2, 1), (door.Rings, bell.Rings));
    }

    [Fact]
    public void An_old_screen_calls_back_when_its_clip_says_so()
    {
        using var content = new ContentFixture();
        content.Write(
            "Screen.yaml",
            """
            ScreenAnimationsOld: { screenAnimator: ., showTrigger: show, hideTrigger: hide }
            Animator:
              controller: !AnimatorController
                states:
                  Waits:
                  Shows: { trigger: show, clip: { length: 0.2, events: { 0.2: Animator_OnShow_Internal } } }
                  Hides: { trigger: hide, clip: { length: 0.2, events: { 0.2: Animator_OnHide_Internal } } }
            """
        );
        var screen = Assets.Load<ScreenAnimationsOld>("Screen")!.Copy();
        var heard = new List<string>();
        screen.Show(_ => heard.Add("shown"));
        Assert.Throws<InvalidOperationException>(() => screen.Show(null));
        Frames(15, 0.02);
        screen.Hide(_ => heard.Add("hidden"));
        Frames(15, 0.02);
        Assert.Equal(["shown", "hidden"], heard);
        Assert.Equal(["show", "hide"], screen.GetTriggers());
    }

    private static SceneObject Ball(string name)
    {
        var ball = new SceneObject(name);
        ball.Add<BoxCollider>();
        return ball;
    }

    private sealed class Bell : Component, ITriggerListener
    {
        public int Rings { get; private set; }

        public void TriggerEntered(Collider other) => Rings++;
    }
}
