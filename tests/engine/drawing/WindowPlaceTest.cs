namespace Tests.Drawings;

public sealed class WindowPlaceTest
{
    /// <summary>On the screen of a laptop, two usual ones, a large and an upright one, and where the system tells nothing.</summary>
    [Theory]
    [InlineData(1366, 768, 653)]
    [InlineData(1920, 1080, 918)]
    [InlineData(1920, 1200, 960)]
    [InlineData(3840, 2160, 1836)]
    [InlineData(480, 1200, 853)]
    [InlineData(0, 0, 960)]
    public void The_window_fits_its_screen(int width, int height, int expected)
    {
        var size = WindowPlace.SizeOn(new Vector2(width, height), new Vector2(540, 960));
        Assert.Equal(expected, size.Y);
        Assert.Equal(540 / 960f, size.X / size.Y, 0.002f);
    }
}
