namespace UaMenu.ColorSchemeEditor;

/// <summary>All schemes. It colours materials itself; whatever else is coloured carries a <see cref="ColorSchemeListener"/>.</summary>
public sealed class ColorSchemeManager : Asset
{
    private static ColorSchemeManager? instance;

    [Authored] private List<ColorScheme> colorSchemes = [];

    static ColorSchemeManager() => Runtime.AlsoReset(static () => (instance, OnColorChanged, OnPresetChanged) = (null, null, null));

    /// <summary>A colour of the preset that holds is another now. Says of which target.</summary>
    public static event Action<ColorScheme, string>? OnColorChanged;

    public static event Action<ColorScheme>? OnPresetChanged;

    /// <summary>Null where no schemes were authored.</summary>
    public static ColorSchemeManager? Instance => instance = instance.OrNone() ?? Assets.Load<ColorSchemeManager>();

    public IReadOnlyList<ColorScheme> ColorSchemes => colorSchemes;

    public static ColorScheme? GetScheme(string colorSchemeId) => Instance?.colorSchemes.Find(scheme => scheme.id == colorSchemeId);

    public static void PresetChanged(ColorScheme colorScheme)
    {
        if (Instance is null)
            return;
        ApplyColorToMaterials(colorScheme, null);
        OnPresetChanged.Raise(colorScheme);
    }

    public static void ColorChanged(ColorScheme colorScheme, string targetId)
    {
        if (Instance is null)
            return;
        ApplyColorToMaterials(colorScheme, targetId);
        OnColorChanged.Raise(colorScheme, targetId);
    }

    /// <param name="targetId">Null for all.</param>
    public static void ApplyColorToMaterials(ColorScheme? colorScheme, string? targetId)
    {
        foreach (var target in colorScheme?.targets ?? [])
            if (target.type == TargetTypes.MaterialSet && (string.IsNullOrEmpty(targetId) || target.id == targetId))
                Apply(colorScheme!, target);
    }

    private static void Apply(ColorScheme scheme, Target target)
    {
        for (int i = 0; i < target.materialSet.displayParams.Count; i++)
        {
            var color = scheme.GetColor(target.GetColorId(i)!);
            foreach (var adapter in target.materialSet.adapters)
                if (i < adapter.shaderParams.Count)
                    adapter.material?.Properties.Set(Shader.Property(adapter.shaderParams[i]), color);
        }
    }
}
