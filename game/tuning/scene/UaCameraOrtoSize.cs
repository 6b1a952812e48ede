using Kvor.Services;

namespace Kvor.Tuning;

/// <summary>A camera that takes the tester's size.</summary>
public sealed class UaCameraOrtoSize : Component
{
    [Service] private IUaService tuning;

    protected override void Enabled() => tuning.Camera.OnUpdated += Apply;

    protected override void Disabled() => tuning.Camera.OnUpdated -= Apply;

    private void Apply(ICamera tested)
    {
        if (tested.IsUaOrthographicSize && Get<Camera>() is { } camera)
            camera.OrthographicSize = tested.OrthographicSize;
    }
}
