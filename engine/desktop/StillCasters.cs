namespace Engine;

/// <summary>
/// What throws shadows and is as its mesh says, put together as bare corners: the lamp needs one call for all of it instead of one for each toy.
/// </summary>
internal sealed unsafe class StillCasters : IDisposable
{
    private const int Most = ushort.MaxValue + 1;

    private static readonly int[] ranges = [Shader.Property("_OutlineRange"), Shader.Property("_ShadowRange")];

    private readonly List<Batch> batches = [];
    private readonly Vector3[] corners = new Vector3[Most];
    private ushort[] triangles = new ushort[Most];
    private int cornerCount;
    private int triangleCount;
    private int used;

    /// <summary>Calls to the device since <see cref="Begin"/>.</summary>
    public int Calls => used;

    public static bool Takes(in DrawCommand command) => !command.Material.Shader.Source.MovesCorners;

    public void Begin() => used = cornerCount = triangleCount = 0;

    public void Add(in DrawCommand command, in Matrix4x4 view)
    {
        if (IsOff(command))
            return;
        var vertices = command.Mesh.Vertices;
        if (cornerCount + vertices.Length > Most)
            Draw();
        var place = command.ToWorld * view;
        place.M43 += command.Renderer.ShadowLift;
        for (int i = 0; i < vertices.Length; i++)
            corners[cornerCount + i] = Vector3.Transform(vertices[i].Position, place);

        var (start, count) = command.Mesh.Part(command.Part);
        if (triangles.Length < triangleCount + 2 * count)
            Array.Resize(ref triangles, Math.Max(triangles.Length * 2, triangleCount + 2 * count));
        var indices = command.Mesh.Indices.Slice(start, count);
        bool isMirrored = command.ToWorld.GetDeterminant() < 0;
        for (int i = 0; i + 2 < count; i += 3)
        {
            // All corners of a shape have the same marks.
            ref readonly var first = ref vertices[indices[i]];
            if (first.Is(Vertex.NoShadow))
                continue;
            // The lamp draws only what faces it, which is all that counts of a closed toy.
            bool isOpen = first.Is(Vertex.Open);
            if (isOpen || !isMirrored)
                AddTriangle(indices[i], indices[i + 1], indices[i + 2]);
            if (isOpen || isMirrored)
                AddTriangle(indices[i], indices[i + 2], indices[i + 1]);
        }
        cornerCount += vertices.Length;
    }

    private void AddTriangle(int a, int b, int c)
    {
        triangles[triangleCount] = (ushort)(cornerCount + a);
        triangles[triangleCount + 1] = (ushort)(cornerCount + b);
        triangles[triangleCount + 2] = (ushort)(cornerCount + c);
        triangleCount += 3;
    }

    /// <summary>Draws what was added and not drawn yet.</summary>
    public void Draw()
    {
        if (triangleCount > 0)
        {
            if (used == batches.Count)
                batches.Add(new Batch());
            batches[used++].Draw(corners.AsSpan(0, cornerCount), triangles.AsSpan(0, triangleCount));
        }
        cornerCount = triangleCount = 0;
    }

    public void Dispose() => batches.ForEach(static batch => batch.Dispose());

    private static bool IsOff(in DrawCommand command)
    {
        foreach (int range in ranges)
            if ((command.Block?.Find(range, out var entry) == true || command.Material.Properties.Find(range, out entry)) && entry.Value.X == 0)
                return true;
        return false;
    }

    private sealed class Batch : IDisposable
    {
        private readonly DeviceCorners corners = new();

        public void Draw(ReadOnlySpan<Vector3> places, ReadOnlySpan<ushort> indices)
        {
            if (!corners.Hold(places.Length, indices.Length))
            {
                corners.Make(places.Length * 5 / 4, indices.Length * 5 / 4, sizeof(Vector3), change: true);
                DeviceCorners.Attribute(0, 3, sizeof(Vector3), 0);
            }
            corners.Send(places, indices);
            corners.Draw(0, indices.Length);
        }

        public void Dispose() => corners.Dispose();
    }
}
