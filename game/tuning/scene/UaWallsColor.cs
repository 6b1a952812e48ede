using Kvor.Services;

namespace Kvor.Tuning;

/// <summary>A wall in the tester's colour. The material is shared: all walls made of it change together.</summary>
public sealed class UaWallsColor : Component
{
    private static readonly int colorId = Shader.Property("_Color_2_t");

    private Color colorBackup;

    private static IColors Tuning => ServicesHub.Instance.UaService.Colors;

    private PropertySet? Wall => Get<Renderer>()?.SharedMaterial?.Properties;

    protected override void Enabled()
    {
        Tuning.OnUpdated += Apply;
        colorBackup = Wall?.GetColor(colorId) ?? default;
        Apply(Tuning);
    }

    protected override void Disabled()
    {
        Tuning.OnUpdated -= Apply;
        Wall?.Set(colorId, colorBackup);
    }

    private void Apply(IColors tuning) => Wall?.Set(colorId, tuning.TryGetUaBackColor(out var color) ? color : colorBackup);
}
