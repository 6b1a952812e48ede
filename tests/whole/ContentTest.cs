namespace Tests;

/// <summary>All content of the game, as the command "check" sees it.</summary>
public sealed class ContentTest : IDisposable
{
    [Fact]
    public void Nothing_is_wrong_with_the_content()
    {
        var report = new StringWriter();
        Assert.True(ContentCheck.Run(report) == 0, report.ToString());
    }

    public void Dispose() => Runtime.Reset();
}
