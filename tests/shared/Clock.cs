using System.Globalization;

namespace Tests;

/// <summary>The calendar on the player's wall: it stands still until a test moves it, and knows no time zones.</summary>
internal sealed class Clock(string start) : TimeProvider
{
    private DateTimeOffset now = DateTimeOffset.Parse(start + "Z", CultureInfo.InvariantCulture);

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override DateTimeOffset GetUtcNow() => now;

    public void Pass(TimeSpan span) => now += span;
}
