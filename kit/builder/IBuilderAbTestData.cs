using Modules.General;

namespace Modules.Builder;

public interface IBuilderAbTestData : IAbTestData
{
    /// <summary>Decorations are tried out before they are got.</summary>
    bool IsDecorPreviewAvailable { get; set; }
}

internal static class BuilderAbTest
{
    public static bool IsDecorPreviewAvailable => Services.AbTestService?.GetTestData<IBuilderAbTestData>() is { IsDecorPreviewAvailable: true };
}
