using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using UaMenu.ColorSchemeEditor;

namespace UaMenu.V2;

/// <summary>Colours the scene anew while it runs. What is mixed is a copy, so the authored colours can always come back.</summary>
public sealed class ColorSchemeModel : WidgetModel<ColorSchemeView>
{
    public ColorSchemeModel() => id = "color_scheme_model";

    /// <summary>The copies; null before the widget was added.</summary>
    [JsonProperty]
    public IReadOnlyList<ColorScheme>? ColorSchemes => View?.ColorSchemes;

    public override void Populate(JToken entry) => PopulateData(entry[nameof(ColorSchemes)]);

    /// <exception cref="KeyNotFoundException">A stored scheme is no longer there. Those before it have their colours.</exception>
    public void PopulateData(JToken? token)
    {
        if (View is null || token is null)
            return;
        foreach (var element in token)
        {
            if (element.ToObject<ColorScheme>(DevContent.Serializer) is not { } stored)
                continue;
            var scheme = ColorSchemes!.FirstOrDefault(scheme => scheme.id == stored.id) ?? throw new KeyNotFoundException($"There is no colour scheme '{stored.id}'.");
            foreach (var from in stored.presets)
                if (scheme.presets.Find(preset => preset.id == from.id) is { } preset)
                    foreach (var (colorId, color) in from.colors)
                        scheme.SetColor(preset, colorId, color);
        }
    }
}

public sealed class ColorSchemeView : WidgetView
{
    private readonly List<ColorScheme> colorSchemes = [];
    private ColorModel colorWidgetModel = null!;
    private DropdownModel presetsModel = null!;
    private DropdownModel targetsModel = null!;
    private DropdownModel propertiesModel = null!;
    private DropdownModel? schemesModel;
    private ColorScheme? currentScheme;
    private ColorSchemePreset? currentPreset;
    private Target? currentTarget;
    private int currentParameterIndex;
    private bool isInitialized;

    [Authored] private DropdownView schemesList;
    [Authored] private DropdownView presetsList;
    [Authored] private DropdownView targetsList;
    [Authored] private DropdownView propertiesList;
    [Authored] private ColorView colorWidget;

    public IReadOnlyList<ColorScheme> ColorSchemes => colorSchemes;

    private static ColorSchemeManager? Manager => ColorSchemeManager.Instance;

    public override void Init(WidgetModel model)
    {
        if (Manager is not { ColorSchemes.Count: > 0 })
        {
            Owner.IsActive = false;
            return;
        }
        CloneColorSchemes();
        colorWidgetModel = new ColorModel { Label = "Цвет", Value = Color.White, onChange = OnColorChanged };
        colorWidget.Bind(colorWidgetModel);
        presetsModel = MakeList(presetsList, "Пресет", OnPresetChanged);
        targetsModel = MakeList(targetsList, "Целевой объект", OnTargetChanged);
        propertiesModel = MakeList(propertiesList, "Параметр", OnPropertyChanged);
        if (colorSchemes.Count == 1)
        {
            schemesList.Owner.IsActive = false;
            OnColorSchemeChanged(0);
        }
        else
        {
            schemesModel = MakeList(schemesList, "Цветовая схема", OnColorSchemeChanged);
            EnumerateSchemesData(0);
        }
        isInitialized = true;
    }

    public void CloneColorSchemes()
    {
        foreach (var scheme in Manager!.ColorSchemes)
            colorSchemes.Add(
                new ColorScheme(scheme.displayName)
                {
                    id = scheme.id,
                    targets = [.. scheme.targets],
                    presets = scheme.presets.ConvertAll(static preset => new ColorSchemePreset
                    {
                        displayName = preset.displayName,
                        id = preset.id,
                        colors = new(preset.colors),
                    }),
                }
            );
    }

    public void EnumerateSchemesData(int selected) => Offer(schemesModel!, colorSchemes.Select(static scheme => scheme.displayName), selected);

    public void EnumeratePresetData(int selected) => Offer(presetsModel, currentScheme!.presets.Select(static preset => preset.displayName), selected);

    public void EnumerateTargetsData(int selected) => Offer(targetsModel, currentScheme!.targets.Select(static target => target.displayName), selected);

    public void EnumerateTargetProperties(int selected) => Offer(propertiesModel, currentTarget!.ShaderParams, selected);

    /// <summary>Shows the colour that the four lists have chosen.</summary>
    public void ActualizeColor()
    {
        if (currentScheme is not { } scheme || currentPreset is not { } preset || currentTarget is not { } target || currentParameterIndex >= target.ShaderParams.Count)
            return;
        if (target.GetColorId(currentParameterIndex) is not { } colorId || !preset.colors.TryGetValue(colorId, out var color))
            return;
        colorWidgetModel.DefaultColor = ColorSchemeManager.GetScheme(scheme.id)!.presets[scheme.activePreset].GetColor(colorId);
        colorWidgetModel.Value = color;
    }

    public void OnColorSchemeChanged(int index)
    {
        currentScheme = colorSchemes[index];
        EnumeratePresetData(currentScheme.activePreset);
        EnumerateTargetsData(0);
    }

    public void OnPresetChanged(int index)
    {
        currentPreset = currentScheme!.presets[index];
        currentScheme.SetActivePreset(index);
        ActualizeColor();
    }

    public void OnTargetChanged(int index)
    {
        currentTarget = currentScheme!.targets[index];
        EnumerateTargetProperties(0);
    }

    public void OnPropertyChanged(int index)
    {
        currentParameterIndex = index;
        ActualizeColor();
    }

    public void OnColorChanged(Color color)
    {
        if (isInitialized && currentScheme is { } scheme && currentPreset is { } preset && currentTarget is { } target)
            scheme.SetColor(preset, target, currentParameterIndex, color);
    }

    private static DropdownModel MakeList(DropdownView list, string label, Action<int> choose)
    {
        var model = new DropdownModel { Label = label, Value = -1, onIndexChange = choose };
        list.Bind(model);
        return model;
    }

    private static void Offer(DropdownModel list, IEnumerable<string> options, int selected)
    {
        list.Options = [.. options];
        // The same number may stand for something else now.
        list.Value = -1;
        list.Value = selected;
    }
}
