using Modules.General;

namespace Modules.Analytics;

/// <inheritdoc cref="IAnalyticsManagerSettings"/>
public sealed class AnalyticsManagerSettings : IAnalyticsManagerSettings
{
    public IReadOnlyList<IAnalyticsService> Services { get; set; } = [];
}
