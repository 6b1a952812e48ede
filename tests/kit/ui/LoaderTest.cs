using Modules.UiKit;

namespace Tests.Ui;

public sealed class LoaderTest : EngineTest
{
    private readonly ContentFixture content = new();

    protected override void CleanUp() => content.Dispose();

    /// <summary>Whoever hides it while it still comes sees no flash.</summary>
    [Theory]
    [InlineData(0, true, 0.5f)]
    [InlineData(1, false, 0.25f)]
    public void It_goes_from_where_it_is(float fadeOutDuration, bool isGoneAtOnce, float alphaLater)
    {
        content.Write("Loader.yaml", $$"""
            LoaderScreen: { loaderImage: Picture, fadeInDuration: 1, fadeOutDuration: {{fadeOutDuration}}, fadeCurve: { straight: { 0: 0, 1: 1 } } }
            children: { Picture: { CanvasRect: , RawImage: } }
            """);
        var loader = Assets.Load<LoaderScreen>("Loader")!.Copy();
        var picture = loader.GetBelow<RawImage>()!;
        bool isGone = false;
        loader.OnLoaderHide += () => isGone = true;
        loader.Show();
        Frames(5, 0.1);
        loader.Hide();
        Assert.Equal(isGoneAtOnce, isGone);
        Frames(5, 0.1);
        Assert.Equal(alphaLater, picture.Alpha, 0.06f);
        Frames(6, 0.1);
        Assert.True(isGone && !picture.Owner.IsActive);
    }
}
