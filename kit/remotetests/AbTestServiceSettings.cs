using Modules.General;

namespace Modules.AbTest;

/// <summary>What the game gives to the remote tests. It is registered before the start.</summary>
public interface IAbTestServiceSettings
{
    /// <summary>Seconds; 0 waits for ever.</summary>
    int ManifestRequestingTimeout { get; }

    IDictionary<Type, IAbTestData> TestsData { get; }

    /// <summary>Nothing where there is nobody to ask: then what the records say holds, and nothing is stored.</summary>
    IApiClient? CreateApiClient();
}

/// <inheritdoc/>
public sealed class AbTestServiceSettings : IAbTestServiceSettings
{
    private readonly OrderedDictionary<Type, IAbTestData> testsData = [];
    private readonly string? testManifestPath;

    /// <param name="testManifestPath">A text asset that stands in for the server's file.</param>
    public AbTestServiceSettings(string? testManifestPath = null)
    {
        this.testManifestPath = testManifestPath;
        foreach (var type in RequiredAbDataStorage.Instance.GetAllTestDataTypes())
            testsData.Add(type, (IAbTestData)Activator.CreateInstance(type)!);
    }

    public string Endpoint { get; set; } = ServerSettings.Instance.Tests;

    public string ProjectName { get; set; } = "";

    public int ManifestRequestingTimeout { get; set; } = 3;

    /// <summary>Hears who takes part. Otherwise the statistics do.</summary>
    public IEventLogger? EventLogger { get; set; }

    public IDictionary<Type, IAbTestData> TestsData => testsData;

    /// <summary>The game's own records. One takes the place of another of its class.</summary>
    public IReadOnlyList<IAbTestData> TestData
    {
        get => [.. testsData.Values];
        set
        {
            foreach (var record in value)
                testsData[record.GetType()] = record;
        }
    }

    public IApiClient? CreateApiClient()
    {
        var logger = EventLogger ?? Services.AnalyticsManager;
        if (logger is null)
            CustomDebug.LogWarning("A/B test service requires analytics service. Please set it up before build release.");
        if (!string.IsNullOrEmpty(testManifestPath))
            return new TestApiClient(logger, testManifestPath);
        return Endpoint.Length == 0 ? null : new WebApiClient(logger, Endpoint, AbTestServiceUtils.FormatProjectName(ProjectName));
    }
}
