namespace UaMenu.ColorSchemeEditor;

/// <summary>Gives its own object the colours that a scheme has for it.</summary>
public sealed class ColorSchemeListener : Component
{
    [Authored] private string colorSchemeId = "";
    [Authored] private string schemeTargetId = "";

    protected override void Started()
    {
        ColorSchemeManager.OnColorChanged += Hear;
        ColorSchemeManager.OnPresetChanged += Hear;
        ApplyColorScheme(null);
    }

    protected override void Destroyed()
    {
        ColorSchemeManager.OnColorChanged -= Hear;
        ColorSchemeManager.OnPresetChanged -= Hear;
    }

    /// <param name="colorScheme">None: the manager's own.</param>
    public void ApplyColorScheme(ColorScheme? colorScheme)
    {
        colorScheme ??= ColorSchemeManager.GetScheme(colorSchemeId);
        if (colorScheme?.GetTarget(schemeTargetId) is not { } target)
            return;
        switch (target.type)
        {
            case TargetTypes.LineRenderer when Get<LineRenderer>() is { } line:
                (line.StartColor, line.EndColor) = (ColorOf(0), ColorOf(1));
                break;
            case TargetTypes.TrailRenderer when Get<TrailRenderer>() is { } trail:
                (trail.StartColor, trail.EndColor) = (ColorOf(0), ColorOf(1));
                break;
            case TargetTypes.SpriteRenderer when Get<SpriteRenderer>() is { } sprite:
                sprite.Color = ColorOf(0);
                break;
            case TargetTypes.UiGraphic when Get<Graphic>() is { } graphic:
                graphic.Color = ColorOf(0);
                break;
        }

        Color ColorOf(int parameter) => colorScheme.GetColor(target.GetColorId(parameter)!);
    }

    private void Hear(ColorScheme scheme, string targetId)
    {
        if (targetId == schemeTargetId)
            Hear(scheme);
    }

    private void Hear(ColorScheme scheme)
    {
        if (scheme.id == colorSchemeId)
            ApplyColorScheme(scheme);
    }
}
