namespace Tests.Films;

public sealed class FilmTest : EngineTest
{
    private const int Size = 16;

    private static readonly ColorBytes[] colors = [new(250, 0, 0), new(0, 250, 0), new(0, 0, 250)];

    private string Path => System.IO.Path.Combine(Directory.CreateDirectory(Folder).FullName, "film.mp4");

    [Fact]
    public void It_shows_each_picture_for_its_time_and_begins_again()
    {
        Film.Save(Path, colors.Select(static color => Enumerable.Repeat(color, Size * Size).ToArray()), Size, Size, secondsEach: 0.1f);
        var player = new SceneObject("player").Add<FilmPlayer>();
        player.Loops = true;
        int ends = 0;
        player.Ended += () => ends++;
        player.Prepare(Path);
        player.Prepared += player.Play;
        FramesUntil(() => player.IsPlaying);
        var seen = new List<int>();
        FramesUntil(() =>
        {
            seen.Add(Nearest(player.Texture!.Pixels![0]));
            return ends == 2 && seen[^1] == 0;
        });
        Assert.Equal([0, 1, 2, 0, 1, 2, 0], seen.Where((color, i) => i == 0 || color != seen[i - 1]));
        // On a busy computer it is slower, but never faster.
        Assert.True(seen.IndexOf(1) >= 5);

        player.Loops = false;
        FramesUntil(() => !player.IsPlaying);
        Assert.Equal(2, player.Picture);
        player.Play();
        FramesUntil(() => player.Picture == 0);
    }

    [Theory]
    [InlineData("no film")]
    [InlineData("")]
    [InlineData(null)]
    public void What_is_no_film_says_so(string? text)
    {
        if (text is not null)
            File.WriteAllText(Path, text);
        string? reason = null;
        var player = new SceneObject("player").Add<FilmPlayer>();
        player.Failed += why => reason = why;
        player.Prepare(Path);
        player.Play();
        FramesUntil(() => reason is not null);
        Assert.False(player.IsPrepared);
    }

    private static int Nearest(ColorBytes color) => color.R > 150 ? 0 : color.G > 150 ? 1 : 2;
}
