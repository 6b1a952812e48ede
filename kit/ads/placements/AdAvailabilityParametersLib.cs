using Modules.General;

namespace Modules.Advertising;

/// <summary>All rules by kind and name.</summary>
public sealed class AdAvailabilityParametersLib
{
    private readonly Dictionary<(AdModule Module, string Name), AdAvailabilityParameter> adParameters = [];

    public void Add(params IReadOnlyList<AdAvailabilityParameter> parameters)
    {
        foreach (var rule in parameters)
        {
            var key = (rule.ParameterModule, rule.ParameterName);
            if (adParameters.ContainsKey(key))
                CustomDebug.LogWarning($"Update {rule.ParameterModule} placement {rule.ParameterName} availability");
            adParameters[key] = rule;
        }
    }

    /// <exception cref="KeyNotFoundException">Somebody asks for a rule that nobody has added.</exception>
    public AdAvailabilityParameter GetAdAvailabilityParameter(AdModule adModule, string key) =>
        adParameters.TryGetValue((adModule, key), out var rule) ? rule : throw new KeyNotFoundException($"There is no rule {key} for {adModule}.");
}
