namespace Tests.Drawings;

public sealed class ScreenAreaTest : EngineTest
{
    /// <summary>A corner of the virtual screen, and the middle, in windows of other shapes.</summary>
    [Theory]
    [InlineData(540, 960, 0, 960, 0, 0)]
    [InlineData(1920, 1080, 656, 0, 0, 1920)]
    [InlineData(1080, 3000, 540, 1500, 540, 960)]
    public void A_swipe_means_the_same_in_every_window(int width, int height, float x, float y, float screenX, float screenY) =>
        Assert.True(Vector2.Distance(new Vector2(screenX, screenY), ScreenArea.Within(width, height).ToScreen(new Vector2(x, y))) < 1);

    /// <summary>All of a window shows the game, until it is so wide or high that walls would end in it.</summary>
    [Theory]
    [InlineData(2560, 1080, 0, 0)]
    [InlineData(3840, 1080, 570, 0)]
    [InlineData(480, 1000, 0, 0)]
    [InlineData(400, 1200, 0, 140)]
    public void Extreme_windows_are_framed(int width, int height, int left, int top)
    {
        Assert.Equal(new ScreenArea(left, top, width - 2 * left, height - 2 * top), ScreenArea.Shown(width, height));
        var seen = ScreenArea.Within(width, height).Seen(width, height);
        Assert.True(seen.Width <= 2.51f * seen.Height && seen.Height <= 2.31f * seen.Width, $"{seen}");
    }

    /// <summary>Only a camera that fills the window draws what stands beside the virtual screen, and it measures as before.</summary>
    [Theory]
    [InlineData(540, 960, false)]
    [InlineData(1280, 800, true)]
    public void Wide_windows_show_what_stands_beside_the_screen(int width, int height, bool isSeen)
    {
        Screen.Seen = ScreenArea.Within(width, height).Seen(width, height);
        var camera = new SceneObject("eye").Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -40);
        var thing = new SceneObject("lamp post").Add<SpriteRenderer>();
        thing.Sprite = new Sprite(new Texture(2, 2));
        thing.Transform.Position = new Vector3(25, 0, 0);
        var place = camera.WorldToScreen(thing.Transform.Position);

        Assert.Null(InterfaceTest.Drawn(thing).Renderer);
        camera.FillsWindow = true;
        Assert.Equal(isSeen, InterfaceTest.Drawn(thing).Renderer is not null);
        Assert.Equal(place, camera.WorldToScreen(thing.Transform.Position));
    }
}
