namespace Modules.Builder;

/// <summary>Where in the town a thing is built.</summary>
public sealed record ItemQueryData(string itemId, LocationController parentLocationController, ItemGroup itemGroup);
