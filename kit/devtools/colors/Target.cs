using System.Globalization;

namespace UaMenu.ColorSchemeEditor;

/// <summary>What can be coloured.</summary>
public enum TargetTypes
{
    MaterialSet = 0,
    LineRenderer = 1,
    TrailRenderer = 2,
    SpriteRenderer = 3,
    UiGraphic = 4,
}

/// <summary>One thing of a scheme, with a colour for each of its parameters.</summary>
public sealed class Target
{
    /// <summary>Stands between the target and the number of its parameter.</summary>
    public const char IdClue = '.';

    public static readonly IReadOnlyList<string> TrailParams = ["startColor", "endColor"];
    public static readonly IReadOnlyList<string> SpriteParams = ["color"];

    public string displayName = "";
    public string id = $"{Guid.NewGuid()}";
    public TargetTypes type;

    /// <summary>For targets of this type.</summary>
    public MaterialSet materialSet = new();

    /// <summary>Names of all parameters.</summary>
    public IReadOnlyList<string> ShaderParams =>
        type switch
        {
            TargetTypes.LineRenderer or TargetTypes.TrailRenderer => TrailParams,
            TargetTypes.SpriteRenderer or TargetTypes.UiGraphic => SpriteParams,
            _ => materialSet.DisplayNames,
        };

    /// <summary>The name under which presets keep the colour; null for a negative number.</summary>
    public string? GetColorId(int paramIndex) => paramIndex < 0 ? null : id + IdClue + paramIndex.ToString(CultureInfo.InvariantCulture);

    /// <inheritdoc cref="GetColorId(int)"/>
    public string? GetColorId(string paramName) => GetColorId(Array.IndexOf([.. ShaderParams], paramName));

    public static string ColorIdToTargetId(string colorId) => colorId.Split(IdClue)[0];
}

/// <summary>A material and its colours, in the order of the set's parameters.</summary>
public sealed class MaterialAdapter
{
    public Material? material;
    public List<string> shaderParams = [];
}

/// <summary>Materials that change together.</summary>
public sealed class MaterialSet
{
    public List<MaterialAdapter> adapters = [];

    /// <summary>One for each parameter; an empty one means the material's own.</summary>
    public List<string> displayParams = [];

    public List<string> DisplayNames => [.. displayParams.Select((name, i) => name.Length > 0 ? name : OwnName(i))];

    public Material[] Materials => [.. adapters.Select(static adapter => adapter.material).OfType<Material>()];

    /// <summary>After the materials' parameters have changed: presets gain white for new ones and forget those that are gone.</summary>
    public void RecalculateDisplayParams(ColorScheme colorScheme, Target target)
    {
        int wanted = adapters.Count == 0 ? 0 : adapters.Max(static adapter => adapter.shaderParams.Count);
        while (displayParams.Count < wanted)
        {
            displayParams.Add("");
            colorScheme.AddParamToTarget(target);
        }
        while (displayParams.Count > wanted)
        {
            displayParams.RemoveAt(displayParams.Count - 1);
            colorScheme.RemoveParamFromTarget(target);
        }
    }

    /// <summary>As the first material calls it that has so many.</summary>
    private string OwnName(int parameter) =>
        adapters.Select(adapter => adapter.shaderParams.ElementAtOrDefault(parameter)).FirstOrDefault(static own => !string.IsNullOrEmpty(own)) ?? "";
}
