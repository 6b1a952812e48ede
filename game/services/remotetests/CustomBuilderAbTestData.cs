using Modules.Builder;

namespace Kvor.Services;

/// <summary>What remote tests may change in the town.</summary>
public sealed class CustomBuilderAbTestData : IBuilderAbTestData
{
    public bool IsDecorPreviewAvailable { get; set; } = true;
}
