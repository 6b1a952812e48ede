using Kvor.Services;

namespace Kvor.Tuning;

/// <summary>A camera that takes the tester's size.</summary>
public sealed class UaCameraOrtoSize : Component
{
    private static ICamera Tuning => ServicesHub.Instance.UaService.Camera;

    protected override void Enabled() => Tuning.OnUpdated += Apply;

    protected override void Disabled() => Tuning.OnUpdated -= Apply;

    private void Apply(ICamera tuning)
    {
        if (tuning.IsUaOrthographicSize && Get<Camera>() is { } camera)
            camera.OrthographicSize = tuning.OrthographicSize;
    }
}
