using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>A mesh in the memory of the graphics device.</summary>
internal sealed unsafe class DeviceMesh : IDisposable
{
    private const int Float = 0x1406;
    private const int Byte = 0x1401;

    private uint array;
    private uint corners;
    private uint triangles;
    private int cornerCount = -1;
    private int indexCount = -1;
    private int version = -1;

    public static DeviceMesh Of(Mesh mesh)
    {
        if (mesh.OnDevice is not DeviceMesh made)
            mesh.OnDevice = made = DeviceThings.Keep(mesh, new DeviceMesh());
        if (made.version != mesh.Version)
            made.Send(mesh);
        return made;
    }

    public void Draw(int start, int count)
    {
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArrayElements(start, count, null);
    }

    public void Dispose()
    {
        if (array == 0)
            return;
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(corners);
        Rlgl.UnloadVertexBuffer(triangles);
        array = 0;
    }

    private void Send(Mesh mesh)
    {
        // Whoever rewrites a mesh once will do it again.
        bool changes = version >= 0;
        version = mesh.Version;
        int size = mesh.Vertices.Length * sizeof(Vertex);
        fixed (Vertex* vertices = mesh.Vertices)
        fixed (ushort* indices = mesh.Indices)
        {
            if (cornerCount == mesh.Vertices.Length && indexCount == mesh.Indices.Length)
            {
                Rlgl.UpdateVertexBuffer(corners, vertices, size, 0);
                Rlgl.EnableVertexArray(array);
                Rlgl.UpdateVertexBufferElements(triangles, indices, indexCount * sizeof(ushort), 0);
                return;
            }
            Dispose();
            array = Rlgl.LoadVertexArray();
            Rlgl.EnableVertexArray(array);
            corners = Rlgl.LoadVertexBuffer(vertices, size, changes);
            Attribute(0, 3, nameof(Vertex.Position));
            Attribute(1, 3, nameof(Vertex.Normal));
            Attribute(2, 2, nameof(Vertex.Uv));
            Attribute(3, 2, nameof(Vertex.Finish));
            Attribute(4, 4, nameof(Vertex.Color));
            Attribute(5, 4, nameof(Vertex.Extra));
            triangles = Rlgl.LoadVertexBufferElement(indices, mesh.Indices.Length * sizeof(ushort), changes);
        }
        (cornerCount, indexCount) = (mesh.Vertices.Length, mesh.Indices.Length);
    }

    private static void Attribute(uint place, int numbers, string field)
    {
        bool isColor = field == nameof(Vertex.Color);
        Rlgl.SetVertexAttribute(place, numbers, isColor ? Byte : Float, isColor, sizeof(Vertex), (int)Marshal.OffsetOf<Vertex>(field));
        Rlgl.EnableVertexAttribute(place);
    }
}
