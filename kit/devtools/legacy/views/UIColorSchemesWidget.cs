using ColorSchemeEditor;

namespace DevMenu;

/// <summary>Chooses a scheme, a preset and one of its colours, and mixes that while the scene shows it.</summary>
public sealed class UIColorSchemesWidget : Component
{
    private const int GradientWidth = 256;
    private const int GradientHeight = 8;

    [Authored] private Dropdown schemesList;
    [Authored] private Dropdown presetsList;
    [Authored] private Dropdown propertiesList;
    [Authored] private UIColorWidget colorWidget;
    [Authored] private Button revertButton;
    [Authored] private RawImage gradientImage;

    private ColorScheme? currentScheme;
    private ColorSchemePreset? currentPreset;
    private int currentAdapterProperty = -1;
    private Action<Color, int>? onColorChangedCallback;
    private bool wasSeen;

    private static List<ColorScheme> Schemes => ColorSchemeStorage.Instance.Schemes;

    public void Init(Action<Color, int>? onChange)
    {
        if (Schemes.Count == 0)
        {
            Owner.IsActive = false;
            return;
        }
        schemesList.Options = Schemes.ConvertAll(static scheme => scheme.SchemeName);
        schemesList.Changed += OnChangeColorScheme;
        presetsList.Changed += OnChangePreset;
        propertiesList.Changed += OnAdapterPropertyChanged;
        revertButton.Clicked += OnRevertPreset;
        onColorChangedCallback = onChange;
        colorWidget.Init("", Color.White, OnColorChanged);
    }

    protected override void LateUpdate()
    {
        // The first scheme colours the scene when the menu is first seen, not when it is built.
        if (wasSeen || Schemes.Count == 0)
            return;
        wasSeen = true;
        OnChangeColorScheme(0);
    }

    private void OnChangeColorScheme(int index)
    {
        if (index < 0)
            return;
        currentScheme = Schemes[index];
        SetupSchemeControls();
        if (currentPreset is { } preset)
            Apply(preset);
    }

    private void SetupSchemeControls()
    {
        var scheme = currentScheme!;
        currentPreset = scheme.Presets is [var first, ..] ? first : null;
        presetsList.Options = scheme.Presets.ConvertAll(static preset => preset.PresetAlias);
        presetsList.Value = 0;
        presetsList.Owner.IsActive = scheme.Presets.Count > 1;

        int colors = currentPreset is null ? 0 : scheme.ColorAccess?.ColorsCount ?? 0;
        propertiesList.Owner.IsActive = colors > 0;
        propertiesList.Options = [.. Enumerable.Range(0, colors).Select(i => scheme.ColorAccess!.GetColorFieldNameByIndex(i))];
        gradientImage.Owner.IsActive = scheme.IsNeedDrawGradient;
        currentAdapterProperty = -1;
        if (colors > 0)
            ShowProperty(0);
    }

    private void OnChangePreset(int index)
    {
        if (currentScheme is not { } scheme || index < 0 || index >= scheme.Presets.Count)
            return;
        currentPreset = scheme.Presets[index];
        Apply(currentPreset);
        ShowProperty(0);
    }

    private void ShowProperty(int index)
    {
        propertiesList.Value = index;
        OnAdapterPropertyChanged(index);
    }

    private void OnAdapterPropertyChanged(int index)
    {
        if (currentPreset is not { } preset || index < 0 || index >= preset.Colors.Length)
            return;
        currentAdapterProperty = index;
        colorWidget.Label = currentScheme?.ColorAccess?.GetColorFieldNameByIndex(index) ?? "";
        colorWidget.CurrentColor = preset.Colors[index];
    }

    private void OnColorChanged(Color color)
    {
        if (currentScheme is not { } scheme)
            return;
        onColorChangedCallback.Raise(color, scheme.SchemeId);
        if (currentPreset is not { } preset || currentAdapterProperty < 0)
            return;
        preset.Colors[currentAdapterProperty] = color;
        scheme.Apply(preset);
    }

    private void OnRevertPreset() => currentScheme?.RevertChanges();

    private void Apply(ColorSchemePreset preset)
    {
        currentScheme!.Apply(preset);
        if (currentScheme.IsNeedDrawGradient)
            gradientImage.Texture = ShaderUtils.GenerateTextureFromGradient(preset.Gradient, GradientWidth, GradientHeight);
    }
}
