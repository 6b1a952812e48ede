namespace ColorSchemeEditor;

public enum SchemeType
{
    None = 0,
    Material = 1,
    UiImage = 2,
    LineRenderer = 3,
    TextMesh = 4,
    RichTextMesh = 5,
}

/// <summary>One way to colour a thing.</summary>
public sealed class ColorSchemePreset
{
    public ColorSchemePreset() { }

    public ColorSchemePreset(int colorsNumber) => Array.Fill(Colors = new Color[colorsNumber], Color.White);

    public string PresetAlias { get; set; } = "";
    public Color[] Colors { get; set; } = [];
    public Gradient Gradient { get; set; } = new();
}

/// <summary>A thing that is coloured, or all that are marked with a number, and several ways to do it.</summary>
public sealed class ColorScheme
{
    private static readonly Dictionary<SchemeType, IColorAccess> colorAccessByType = new()
    {
        [SchemeType.UiImage] = new UiImageColorAccess(),
        [SchemeType.TextMesh] = new TextMeshColorAccess(),
        [SchemeType.RichTextMesh] = new RichTextMeshColorAccess(),
        [SchemeType.LineRenderer] = new LineRendererColorAccess(),
    };

    /// <summary>The colours of before.</summary>
    private ColorSchemePreset? originalPreset;

    public ColorScheme() { }

    public ColorScheme(string schemeName, int schemeId)
    {
        (SchemeName, SchemeId) = (schemeName, schemeId);
        Log.Info($"add scheme with {schemeId}");
    }

    /// <summary>A component or a material.</summary>
    public EngineObject? target;

    /// <summary>0 for <see cref="target"/>; any other for whatever carries a marker with this number.</summary>
    public int targetId;

    public string SchemeName { get; set; } = "";

    /// <summary>A material needs not say that it is one.</summary>
    public SchemeType SchemeType
    {
        get => field == SchemeType.None && target is Material ? field = SchemeType.Material : field;
        set;
    }

    /// <summary>For kinds that the code does not know.</summary>
    public SchemeAdapter? SchemeAdapter { get; set; }

    public List<ColorSchemePreset> Presets { get; set; } = [];

    public int SchemeId { get; set; } = -1;

    public IColorAccess? ColorAccess => colorAccessByType.GetValueOrDefault(SchemeType) ?? SchemeAdapter;

    public bool IsNeedDrawSchemeAdapter => SchemeType != SchemeType.None && !colorAccessByType.ContainsKey(SchemeType);

    public bool IsNeedDrawGradient => ColorAccess is { IsGradientApplicable: true };

    public void Apply(ColorSchemePreset preset)
    {
        if (ColorAccess is not { } access)
            return;
        var things = FindThings();
        originalPreset ??= Remember(access, things);
        foreach (var thing in things)
        {
            access.SetColor(thing, preset.Colors);
            access.SetGradient(thing, preset.Gradient);
        }
    }

    /// <summary>Back to the colours that were there before the first change.</summary>
    public void RevertChanges()
    {
        if (originalPreset is { } original)
            Apply(original);
    }

    private List<EngineObject?> FindThings()
    {
        if (targetId == 0)
            return [target];
        var markers = new List<ColorSchemeTargetMarker>();
        World.All(markers);
        markers.RemoveAll(marker => marker.Id != targetId);
        return markers.ConvertAll(static marker => (EngineObject?)marker.Target);
    }

    /// <summary>Settings cannot name what stands in a scene: then the first marked thing tells. Without any there is nothing to go back to.</summary>
    private ColorSchemePreset? Remember(IColorAccess access, List<EngineObject?> things)
    {
        foreach (var thing in (IEnumerable<EngineObject?>)[target, .. things])
            if (access.GetColor(thing) is { } colors)
                return new ColorSchemePreset { Colors = colors, Gradient = access.GetGradient(thing) ?? new Gradient() };
        return null;
    }
}

/// <summary>Puts a part of a scene into all schemes with this number.</summary>
public sealed class ColorSchemeTargetMarker : Component
{
    [Authored] private Component target;
    [Authored] private int id;

    public Component Target => target;

    public int Id => id;
}
