using System.Globalization;

namespace Modules.General;

/// <summary>Countdowns as players read them.</summary>
public static class TimeSpanExtension
{
    /// <summary>Days are not shown.</summary>
    public static string ToHHMMSS(this TimeSpan time) => time > TimeSpan.Zero ? Join(time.Hours, time.Minutes, time.Seconds) : "00:00:00";

    public static string ToHHMM(this TimeSpan time) => time > TimeSpan.Zero ? Join(time.Hours, time.Minutes) : "00:00";

    /// <summary>Hours are not shown.</summary>
    public static string ToMMSS(this TimeSpan time) => time > TimeSpan.Zero ? Join(time.Minutes, time.Seconds) : "00:00";

    /// <summary>Hours count as minutes: 100:05.</summary>
    public static string ToTimerString(this TimeSpan time) => Join(time.Hours * 60 + time.Minutes, time.Seconds);

    /// <summary>Days count as hours: 26:03:04.</summary>
    public static string ToShortTimeString(this TimeSpan time) =>
        string.Create(CultureInfo.InvariantCulture, $"{time.Days * 24 + time.Hours}:{Join(time.Minutes, time.Seconds)}");

    private static string Join(int first, int second) => string.Create(CultureInfo.InvariantCulture, $"{first:D2}:{second:D2}");

    private static string Join(int first, int second, int third) => string.Create(CultureInfo.InvariantCulture, $"{first:D2}:{second:D2}:{third:D2}");
}
