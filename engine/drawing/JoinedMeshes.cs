using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Meshes that look alike, put into one for this frame.</summary>
internal sealed class JoinedMeshes
{
    // Larger ones are worth a call of their own.
    private const int MostCornersOfEach = 64;
    private const int MostCorners = 16384;

    private static readonly int mainTexture = Shader.Property("_MainTex");

    private readonly List<Mesh> meshes = [];
    private readonly List<Vertex> corners = [];
    private readonly List<ushort> triangles = [];
    private int used;

    /// <summary>There is room for another one beside those that were added.</summary>
    public bool HasRoom => corners.Count < MostCorners - MostCornersOfEach;

    public static bool AreAlike(in DrawCommand one, in DrawCommand other) =>
        one.Mesh.Vertices.Length <= MostCornersOfEach
        && other.Mesh.Vertices.Length <= MostCornersOfEach
        && one.Material.Shader == other.Material.Shader
        && one.Material.Shader.Source.IsJoined
        && one.Material.Blend == other.Material.Blend
        && one.IsBeside(other)
        && one.Clip == other.Clip
        && TextureOf(one) == TextureOf(other);

    public void Begin() => used = 0;

    public void Add(in DrawCommand command)
    {
        int first = corners.Count;
        float cover = Math.Min(command.Tint.A, 1);
        var tint = (Vector4)command.Tint.WithAlpha(1) * cover;
        foreach (ref readonly var vertex in command.Mesh.Vertices)
            corners.Add(
                vertex with
                {
                    Position = Vector3.Transform(vertex.Position, command.ToWorld),
                    Color = (ColorBytes)(Color)((Vector4)(Color)vertex.Color * tint),
                }
            );
        foreach (ushort index in command.Mesh.Indices)
            triangles.Add((ushort)(first + index));
    }

    public Mesh Finish()
    {
        if (used == meshes.Count)
            meshes.Add(new Mesh { Name = "joined" });
        var mesh = meshes[used++];
        mesh.Set(CollectionsMarshal.AsSpan(corners), CollectionsMarshal.AsSpan(triangles));
        corners.Clear();
        triangles.Clear();
        return mesh;
    }

    private static Texture? TextureOf(in DrawCommand command) =>
        command.Block?.GetTexture(mainTexture) ?? command.Material.Properties.GetTexture(mainTexture);
}
