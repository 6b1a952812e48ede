using Kvor.Services;

namespace Kvor.Tuning;

/// <summary>A wall in the tester's colour. The material is shared: all walls made of it change together.</summary>
public sealed class UaWallsColor : Component
{
    private static readonly int colorId = Shader.Property("_Color_2_t");

    [Service] private IUaService tuning;

    private Color colorBackup;

    private PropertySet? Wall => Get<Renderer>()?.SharedMaterial?.Properties;

    protected override void Enabled()
    {
        tuning.Colors.OnUpdated += Apply;
        colorBackup = Wall?.GetColor(colorId) ?? default;
        Apply(tuning.Colors);
    }

    protected override void Disabled()
    {
        tuning.Colors.OnUpdated -= Apply;
        Wall?.Set(colorId, colorBackup);
    }

    private void Apply(IColors colors) => Wall?.Set(colorId, colors.TryGetUaBackColor(out var color) ? color : colorBackup);
}
