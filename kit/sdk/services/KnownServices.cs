namespace Modules.General;

public static partial class Services
{
    public static IStatisticsManager? StatisticsManager => Found<IStatisticsManager>.Get();

    /// <summary>Keeps its first answer for the rest of the run, and asks again while there is none.</summary>
    private static class Found<T>
        where T : class
    {
        private static T? first;

        static Found() => Runtime.AlsoReset(static () => first = null);

        public static T? Get() => first ??= GetService<T>();
    }
}
