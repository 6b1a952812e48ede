namespace Engine;

/// <summary>
/// Anything that cameras draw: meshes, sprites, lines, particles, images and texts of the interface.
/// It is drawn by sorting layer, then order, then depth; equal ones keep the order of the hierarchy.
/// </summary>
public abstract class Renderer : Component
{
    [Authored] private Material[] materials = [];
    private Material[]? own;
    private PropertySet? block;

    [field: Authored] public int SortingLayer { get; set; }

    /// <summary>The same by its name; see <see cref="SortingLayers"/>.</summary>
    public string SortingLayerName
    {
        get => SortingLayers.NameOf(SortingLayer);
        set => SortingLayer = SortingLayers.Find(value);
    }

    [field: Authored] public int SortingOrder { get; set; }

    /// <summary>Units by which it is drawn nearer than it stands. So it hides what is in front of it, and its shadow stays where it was.</summary>
    [field: Authored] public float Lift { get; set; }

    /// <summary>Units by which it stands nearer to the lamp than it seems: its shadow falls farther away.</summary>
    [field: Authored] public float ShadowLift { get; set; }

    /// <summary>The first shared material: a write to it shows on every renderer that uses it.</summary>
    public Material? SharedMaterial
    {
        get => SharedMaterials is [var first, ..] ? first : null;
        set => SharedMaterials = value is null ? [] : [value];
    }

    public Material[] SharedMaterials
    {
        get => materials.Length > 0 ? materials : UsualMaterials;
        set => (materials, own) = (value, null);
    }

    /// <summary>The first of this renderer's own materials. They are copied at the first access, and from then on drawn.</summary>
    public Material? Material => Materials is [var first, ..] ? first : null;

    public Material[] Materials
    {
        get => own ??= [.. SharedMaterials.Select(static material => new Material(material))];
        set => (materials, own) = (value, value);
    }

    /// <summary>What is drawn now: the own materials, or the shared ones while there are none.</summary>
    internal Material[] DrawnMaterials => own ?? SharedMaterials;

    /// <summary>Values that win over the materials', or null.</summary>
    internal PropertySet? Block => block;

    /// <summary>The same, to write into at once. For renderers that work something out for their shader.</summary>
    private protected PropertySet OwnValues => block ??= new PropertySet();

    /// <summary>Copies this renderer's own values into a set of the caller's, and nothing else stays in it. Change it and write it back.</summary>
    public void ReadBlock(PropertySet into)
    {
        if (block is null)
            into.Clear();
        else
            into.Become(block);
    }

    /// <summary>Makes a set's values this renderer's own.</summary>
    public void WriteBlock(PropertySet from) => OwnValues.Become(from);

    /// <summary>What it is painted with where nobody has said anything.</summary>
    private protected virtual Material[] UsualMaterials => [];

    /// <summary>Adds what this renderer shows to a camera's list.</summary>
    protected internal abstract void Draw(DrawList list);
}
