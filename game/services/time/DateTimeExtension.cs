namespace Kvor.Services;

/// <summary>Moments as seconds since 1970.</summary>
public static class DateTimeExtension
{
    public static readonly DateTime EpochTime = DateTime.UnixEpoch;

    /// <summary>Takes the moment as it is written, whatever its time zone.</summary>
    public static long ToUnixTimestamp(this DateTime moment) => (moment - EpochTime).Ticks / TimeSpan.TicksPerSecond;

    public static DateTime FromUnixTimestamp(long seconds) => EpochTime.AddSeconds(seconds);
}
