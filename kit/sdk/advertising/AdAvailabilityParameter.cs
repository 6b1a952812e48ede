namespace Modules.General;

/// <summary>A rule, by name, that says whether a kind of advertisement may be shown at a placement.</summary>
public sealed class AdAvailabilityParameter(AdModule parameterModule, string parameterName, Func<string, bool> check, int priority = 0)
{
    public AdModule ParameterModule { get; } = parameterModule;

    public string ParameterName { get; } = parameterName;

    public int Priority { get; } = priority;

    public bool IsAvailable(string placement) => check(placement);
}
