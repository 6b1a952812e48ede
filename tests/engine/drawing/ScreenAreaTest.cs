namespace Tests.Drawings;

public sealed class ScreenAreaTest
{
    /// <summary>A corner of the virtual screen, and the middle, in windows of other shapes.</summary>
    [Theory]
    [InlineData(540, 960, 0, 960, 0, 0)]
    [InlineData(1920, 1080, 656, 0, 0, 1920)]
    [InlineData(1080, 3000, 540, 1500, 540, 960)]
    public void ASwipeMeansTheSameInEveryWindow(int width, int height, float x, float y, float screenX, float screenY) =>
        Assert.True(Vector2.Distance(new Vector2(screenX, screenY), ScreenArea.Within(width, height).ToScreen(new Vector2(x, y))) < 1);
}
