using Modules.General;

namespace Modules.Builder;

/// <inheritdoc cref="IBuilderService"/>
public abstract class BuilderService : Component
{
    /// <summary>None where the game has no town.</summary>
    public static IBuilderService? Service => Services.GetService<IBuilderService>();
}
