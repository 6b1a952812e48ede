namespace Engine;

/// <summary>Draws a mesh where its object stands. Each material paints one part of the mesh; further ones paint the last part again.</summary>
public sealed class MeshRenderer : Renderer
{
    /// <summary>The mesh may be shared with others. Without one nothing is drawn.</summary>
    [field: Authored] public Mesh? Mesh { get; set; }

    /// <summary>The box in which it is seen, where a shader moves the corners of its mesh.</summary>
    public (Vector3 Low, Vector3 High)? Reach { get; set; }

    private protected override Material[] UsualMaterials => Mesh.Exists() ? Mesh.Materials : [];

    protected internal override void Draw(DrawList list)
    {
        if (!Mesh.Exists())
            return;
        var drawn = DrawnMaterials;
        for (int i = 0; i < drawn.Length; i++)
            list.Add(this, Mesh, drawn[i], Transform.ToWorld, drawn.Length == 1 ? Mesh.AllParts : Math.Min(i, Mesh.PartCount - 1), Reach);
    }
}
