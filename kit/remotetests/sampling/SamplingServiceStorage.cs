namespace Modules.AbTest;

/// <summary>What was drawn for this player.</summary>
public sealed class SamplingServiceStorage
{
    /// <summary>The one further draw is used up.</summary>
    public bool IsEventSamplingMigrated { get; set; }

    public Dictionary<string, SamplingServiceStorageDatum> DataPerModule { get; set; } = [];
}

public sealed class SamplingServiceStorageDatum
{
    public List<string> EventSamplingData { get; set; } = [];

    /// <summary>These events are not sent. Nothing before the draw.</summary>
    public bool? IsEventSamplingEnabled { get; set; }
}
