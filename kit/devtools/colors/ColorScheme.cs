using Newtonsoft.Json;

namespace UaMenu.ColorSchemeEditor;

/// <summary>A colour for each parameter of each target.</summary>
public sealed class ColorSchemePreset
{
    [JsonIgnore]
    public string displayName = "";

    public string id = $"{Guid.NewGuid()}";
    public Dictionary<string, Color> colors = [];

    /// <exception cref="KeyNotFoundException">The preset has no such colour.</exception>
    public Color GetColor(string colorId) => colors[colorId];

    public void SetColor(string colorId, Color color) => colors[colorId] = color;
}

/// <summary>
/// Things that are coloured together, and several ways to do it, of which one holds. Its own methods keep a colour in every preset for every parameter.
/// </summary>
public sealed class ColorScheme
{
    private const float SameColor = 1e-10f;

    [JsonIgnore]
    public string displayName = "";

    public string id = $"{Guid.NewGuid()}";

    [JsonIgnore]
    public List<Target> targets = [];

    public List<ColorSchemePreset> presets = [];

    /// <summary>The number of the one that holds.</summary>
    [JsonIgnore]
    public int activePreset;

    public ColorScheme() { }

    public ColorScheme(string displayName) => this.displayName = displayName;

    public void AddPreset()
    {
        var preset = new ColorSchemePreset();
        foreach (string colorId in targets.SelectMany(ColorIds))
            preset.SetColor(colorId, Color.White);
        presets.Add(preset);
    }

    public void RemovePreset(int index)
    {
        presets.RemoveAt(index);
        if (activePreset >= presets.Count)
            activePreset = 0;
    }

    public void AddTarget(Target target)
    {
        foreach (string colorId in ColorIds(target))
            Fill(colorId);
        targets.Add(target);
    }

    public void RemoveTarget(Target target)
    {
        foreach (string colorId in ColorIds(target))
            Forget(colorId);
        targets.Remove(target);
    }

    public Target? GetTarget(string id) => targets.Find(target => target.id == id);

    /// <summary>The target has one more, at the end.</summary>
    public void AddParamToTarget(Target target) => Fill(target.GetColorId(target.ShaderParams.Count - 1));

    /// <summary>The target has lost its last one.</summary>
    public void RemoveParamFromTarget(Target target) => Forget(target.GetColorId(target.ShaderParams.Count));

    /// <summary>Colours the scene with another preset.</summary>
    public void SetActivePreset(int index)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(index, presets.Count);
        activePreset = index;
        ColorSchemeManager.PresetChanged(this);
    }

    public Color GetColor(string colorId) => presets[activePreset].GetColor(colorId);

    public void SetColor(ColorSchemePreset preset, Target target, int paramIndex, Color color)
    {
        if (paramIndex < target.ShaderParams.Count && target.GetColorId(paramIndex) is { } colorId)
            SetColor(preset, colorId, color, target.id);
    }

    /// <summary>Where the preset holds, the scene changes at once.</summary>
    public void SetColor(ColorSchemePreset preset, string colorId, Color color) => SetColor(preset, colorId, color, Target.ColorIdToTargetId(colorId));

    private void SetColor(ColorSchemePreset preset, string colorId, Color color, string targetId)
    {
        if (preset.colors.TryGetValue(colorId, out var known) && Vector4.DistanceSquared(known, color) < SameColor)
            return;
        preset.SetColor(colorId, color);
        if (presets.IndexOf(preset) == activePreset)
            ColorSchemeManager.ColorChanged(this, targetId);
    }

    private static IEnumerable<string> ColorIds(Target target) => Enumerable.Range(0, target.ShaderParams.Count).Select(i => target.GetColorId(i)!);

    private void Fill(string? colorId)
    {
        foreach (var preset in presets)
            if (colorId is not null)
                preset.SetColor(colorId, Color.White);
    }

    private void Forget(string? colorId)
    {
        foreach (var preset in presets)
            if (colorId is not null)
                preset.colors.Remove(colorId);
    }
}
