/*
 * Checks that Log.Warning still reaches listeners when its output throws or when another listener
 * does.
 */
namespace Tests.Base;

public sealed class LogTest : EngineTest
{
    [Fact]
    public void A_full_disk_behind_the_log_disturbs_nobody()
    {
        string? heard = null;
        Log.Output = new FullDisk();
        Log.Written += line => heard = line.Text;
        Log.Warning("The water is rising.");
        Assert.Equal("The water is rising.", heard);
    }

    [Fact]
    public void A_listener_that_fails_keeps_nobody_from_hearing()
    {
        int heard = 0;
        Log.Written += static _ => throw new InvalidOperationException("deaf");
        // Added after the failing listener, so it hears the line only if that exception does not
        // stop the round.
        Log.Written += _ => heard++;
        Log.Warning("The water is rising.");
        Assert.Equal(1, heard);
    }

    private sealed class FullDisk : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("No space left on device");
    }
}
