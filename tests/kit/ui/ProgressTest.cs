using Modules.General;
using Modules.UiKit;

namespace Tests.Ui;

public sealed class ProgressTest : EngineTest
{
    private const string Map = """
        CanvasRect:
        ProgressMap:
          background: Ground
          container: Markers
          dataDelegateAsset: !ProgressMapDataDelegate
            startLevelIndex: START
            levelKindsLoop: [0, 1]
            levelKindsData: [&plain { completeState: d, currentState: c, incompleteState: n }, *plain]
        children: { Ground: { Image: { color: FFFFFF80 } }, Markers: { inside: 0 } }
        """;

    private readonly ContentFixture content = new();

    protected override void CleanUp() => content.Dispose();

    /// <summary>Done, current and coming levels of the block in which the player stands.</summary>
    [Theory]
    [InlineData(24, 0, "dddcnnnnnn")]
    [InlineData(4, 5, "nnnnnnnnnn")]
    [InlineData(1, 0, "cnnnnnnnnn")]
    public void The_map_shows_the_block_of_the_players_level(int levelNumber, int start, string expected)
    {
        Services.CreateServiceSingleton<IStatisticsManager, StatisticsManager>();
        Services.StatisticsManager!.CurrentLevelNumber = levelNumber;
        // What appears may be a part of the marker, and one that stands still goes with the others all the same.
        content.Write("d.yaml", "{ CanvasRect: , ProgressMapItem: }");
        content.Write("c.yaml", "{ CanvasRect: }");
        content.Write("n.yaml", "{ CanvasRect: , children: { Sign: { ProgressMapItem: } } }");
        content.Write("Map.yaml", Map.Replace("START", $"{start}", StringComparison.Ordinal));
        var map = Assets.Load<ProgressMap>("Map")!.Copy();
        Frames(60);
        map.Play();
        Frames(60);
        Assert.Equal(expected, string.Concat(World.Find("Markers")!.Transform.Children.Select(static marker => marker.Owner.Name)));
        Assert.Equal(0.5f, World.Find("Ground")!.Get<Image>()!.Alpha, 0.01f);
    }

    [Fact]
    public void The_bar_says_how_far_it_is()
    {
        content.Write("Bar.yaml", """
            ProgressBar:
              fillTransform: Fill
              fillImage: Fill
              progressValueLabel: Fill
              maxProgressValue: 10
              isWholeProgressValue: yes
              minAnchor: 0.2
              shouldDisableFillOnZeroProgress: yes
            CanvasRect:
            children: { Fill: { inside: 0, Image: , Label: } }
            """);
        var bar = Assets.Load<ProgressBar>("Bar")!.Copy();
        var fill = (CanvasRect)bar.Transform.Child(0);
        Assert.False(fill.Get<Image>()!.IsEnabled);
        bar.Progress = 0.55f;
        Assert.Equal((0.64f, "5", true), (MathF.Round(fill.AnchorMax.X, 3), fill.Get<Label>()!.Text, fill.Get<Image>()!.IsEnabled));
        bar.MaxProgressValue = 100;
        bar.Progress = 53 / 100f;
        Assert.Equal("53", fill.Get<Label>()!.Text);
        bar.Progress = 1.7f;
        bar.MaxProgressValue = 20;
        Assert.Equal((1, "20"), (bar.Progress, fill.Get<Label>()!.Text));
    }
}
