using Modules.Builder;

namespace Kvor.Town;

/// <summary>The town is long: upwards a finger moves it twice as far.</summary>
public sealed class CustomBuilderCameraScrollController : BuilderCameraScrollController
{
    protected override Vector3 Weigh(Vector3 viewportDelta) => viewportDelta with { Y = 2 * viewportDelta.Y };
}
