namespace ColorSchemeEditor;

/// <summary>Reads and writes the colours of one kind of thing. For any other kind it does nothing, and answers null.</summary>
public interface IColorAccess
{
    bool IsGradientApplicable { get; }

    int ColorsCount { get; }

    void SetColor(object? target, Color[] colors);

    Color[]? GetColor(object? target);

    string GetColorFieldNameByIndex(int index);

    void SetGradient(object? target, Gradient? gradient);

    Gradient? GetGradient(object? target);
}

/// <summary>Things with a single colour.</summary>
public abstract class SingleColorAccess<T> : IColorAccess
    where T : class
{
    public bool IsGradientApplicable => false;

    public int ColorsCount => 1;

    public void SetColor(object? target, Color[] colors)
    {
        if (target.Exists() && target is T thing)
            Write(thing, colors is [var color, ..] ? color : Color.Clear);
    }

    public Color[]? GetColor(object? target) => target.Exists() && target is T thing ? [Read(thing)] : null;

    public string GetColorFieldNameByIndex(int index) => "Color";

    public void SetGradient(object? target, Gradient? gradient) { }

    public Gradient? GetGradient(object? target) => null;

    protected abstract Color Read(T thing);

    protected abstract void Write(T thing, Color color);
}

public sealed class UiImageColorAccess : SingleColorAccess<Image>
{
    protected override Color Read(Image thing) => thing.Color;

    protected override void Write(Image thing, Color color) => thing.Color = color;
}

/// <summary>Texts of the scene and of the interface are one kind here.</summary>
public class TextMeshColorAccess : SingleColorAccess<Label>
{
    protected override Color Read(Label thing) => thing.Color;

    protected override void Write(Label thing, Color color) => thing.Color = color;
}

public sealed class RichTextMeshColorAccess : TextMeshColorAccess;

/// <summary>The colours of both ends.</summary>
public sealed class LineRendererColorAccess : IColorAccess
{
    public bool IsGradientApplicable => true;

    public int ColorsCount => 2;

    public void SetColor(object? target, Color[] colors)
    {
        if (!target.Exists() || target is not LineRenderer line || colors.Length == 0)
            return;
        line.StartColor = colors[0];
        if (colors.Length > 1)
            line.EndColor = colors[1];
    }

    public Color[]? GetColor(object? target) => target.Exists() && target is LineRenderer line ? [line.StartColor, line.EndColor] : null;

    public string GetColorFieldNameByIndex(int index) => index == 0 ? "StartColor" : "EndColor";

    /// <summary>A line runs from one colour to another: it takes the gradient's ends.</summary>
    public void SetGradient(object? target, Gradient? gradient)
    {
        // One without colours was never authored.
        if (gradient is { Colors.Count: > 0 })
            SetColor(target, [gradient.At(0), gradient.At(1)]);
    }

    public Gradient? GetGradient(object? target) =>
        GetColor(target) is [var start, var end]
            ? new Gradient([new ColorKey(0, start), new ColorKey(1, end)], [new AlphaKey(0, start.A), new AlphaKey(1, end.A)])
            : null;
}

/// <summary>Access that is authored, for kinds that the code does not know.</summary>
public class SchemeAdapter : Asset, IColorAccess
{
    public virtual bool IsGradientApplicable => false;

    public virtual int ColorsCount => 1;

    public virtual void SetColor(object? target, Color[] colors) { }

    public virtual Color[]? GetColor(object? target) => null;

    public virtual string GetColorFieldNameByIndex(int index) => "Color";

    public virtual void SetGradient(object? target, Gradient? gradient) { }

    public virtual Gradient? GetGradient(object? target) => null;
}

/// <summary>Colours of a material, by the names that its shader gives them.</summary>
public sealed class MaterialSchemeAdapter : SchemeAdapter
{
    [Authored] private string[] shaderProperties = [];

    public string[] ShaderProperties => shaderProperties;

    public override int ColorsCount => shaderProperties.Length;

    public override void SetColor(object? target, Color[] colors)
    {
        if (!target.Exists() || target is not Material material)
            return;
        for (int i = 0; i < Math.Min(shaderProperties.Length, colors.Length); i++)
            material.Properties.Set(Shader.Property(shaderProperties[i]), colors[i]);
    }

    public override Color[]? GetColor(object? target) =>
        target.Exists() && target is Material material ? Array.ConvertAll(shaderProperties, name => material.Properties.GetColor(Shader.Property(name))) : null;

    public override string GetColorFieldNameByIndex(int index) => shaderProperties.ElementAtOrDefault(index) ?? "";
}
