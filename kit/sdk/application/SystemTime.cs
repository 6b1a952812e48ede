namespace Modules.General;

/// <summary>The clock on the wall, in seconds since it was first looked at.</summary>
public static class SystemTime
{
    private static DateTime? launch;

    static SystemTime() => Runtime.AlsoReset(static () => launch = null);

    public static double timeSinceLaunch
    {
        get
        {
            var now = Time.UtcNow;
            return (now - (launch ??= now)).TotalSeconds;
        }
    }
}
