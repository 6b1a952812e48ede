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

    private sealed class FullDisk : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("No space left on device");
    }
}
