namespace Modules.General;

/// <summary>Services that many ask for. Each is nothing until its start is over, and then the same for the rest of the run.</summary>
public static partial class Services
{
    public static IAdvertisingManager? AdvertisingManager => Found<IAdvertisingManager>.Get();

    public static ISoundManager? SoundManager => Found<ISoundManager>.Get();

    public static IAbTestService? AbTestService => Found<IAbTestService>.Get();

    public static IAdvertisingManagerSettings? AdvertisingManagerSettings => Found<IAdvertisingManagerSettings>.Get();

    public static IStatisticsManager? StatisticsManager => Found<IStatisticsManager>.Get();

    public static IAtTrackingManager? AtTrackingManager => Found<IAtTrackingManager>.Get();

    public static IAnalyticsManager? AnalyticsManager => Found<IAnalyticsManager>.Get();

    public static IAnalyticsProcessor? AnalyticsProcessor => Found<IAnalyticsProcessor>.Get();

    public static IAnalyticsManagerSettings? AnalyticsManagerSettings => Found<IAnalyticsManagerSettings>.Get();

    public static INotificationManager? NotificationManager => Found<INotificationManager>.Get();

    public static IPrivacyManager? PrivacyManager => Found<IPrivacyManager>.Get();

    public static ISystemPopupService? SystemPopupService => Found<ISystemPopupService>.Get();

    public static IEventsSamplingService? EventsSamplingService => Found<IEventsSamplingService>.Get();

    private static class Found<T>
        where T : class
    {
        private static T? first;

        static Found() => Runtime.AlsoReset(static () => first = null);

        public static T? Get() => first ??= GetService<T>();
    }
}
