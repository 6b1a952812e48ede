namespace Engine;

/// <summary>What one camera draws in this frame. Renderers add to it; the window sorts and draws it.</summary>
public sealed class DrawList
{
    private readonly List<DrawCommand> commands = [];

    /// <summary>The renderers of an interface may be tinted and faded from above.</summary>
    public Color Tint { get; set; } = Color.White;

    internal List<DrawCommand> Commands => commands;

    public void Add(Renderer renderer, Mesh mesh, Material material, in Matrix4x4 toWorld) =>
        commands.Add(new DrawCommand(renderer, mesh, material, renderer.Block, toWorld, Tint));

    internal void Clear() => commands.Clear();
}

internal readonly record struct DrawCommand(Renderer Renderer, Mesh Mesh, Material Material, PropertySet? Block, Matrix4x4 ToWorld, Color Tint);
