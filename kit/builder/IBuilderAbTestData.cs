using Modules.General;

namespace Modules.Builder;

public interface IBuilderAbTestData : IAbTestData
{
    /// <summary>Decorations are tried out before they are got.</summary>
    bool IsDecorPreviewAvailable { get; set; }
}

internal static class BuilderAbTest
{
    /// <summary>Not where nobody has registered such values.</summary>
    public static bool IsDecorPreviewAvailable =>
        Services.AbTestService?.TestsData.Values.OfType<IBuilderAbTestData>().FirstOrDefault() is { IsDecorPreviewAvailable: true };
}
