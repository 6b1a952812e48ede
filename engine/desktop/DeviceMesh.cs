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
    private int cornerRoom = -1;
    private int indexRoom = -1;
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
        SoftwareDriver.Sent(count / 3);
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
        // Whoever rewrites a mesh once will do it again, and then there should be room.
        bool changes = version >= 0;
        version = mesh.Version;
        int corners = mesh.Vertices.Length;
        int indices = mesh.Indices.Length;
        if (corners > cornerRoom || indices > indexRoom)
        {
            Dispose();
            (cornerRoom, indexRoom) = changes ? (corners * 2, indices * 2) : (corners, indices);
            Make(changes);
        }
        fixed (Vertex* first = mesh.Vertices)
            Rlgl.UpdateVertexBuffer(this.corners, first, corners * sizeof(Vertex), 0);
        Rlgl.EnableVertexArray(array);
        fixed (ushort* first = mesh.Indices)
            Rlgl.UpdateVertexBufferElements(triangles, first, indices * sizeof(ushort), 0);
    }

    private void Make(bool changes)
    {
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        corners = Rlgl.LoadVertexBuffer(null, cornerRoom * sizeof(Vertex), changes);
        Attribute(0, 3, nameof(Vertex.Position));
        Attribute(1, 3, nameof(Vertex.Normal));
        Attribute(2, 2, nameof(Vertex.Uv));
        Attribute(3, 2, nameof(Vertex.Finish));
        Attribute(4, 4, nameof(Vertex.Color));
        Attribute(5, 4, nameof(Vertex.Extra));
        triangles = Rlgl.LoadVertexBufferElement(null, indexRoom * sizeof(ushort), changes);
    }

    private static void Attribute(uint place, int numbers, string field)
    {
        bool isColor = field == nameof(Vertex.Color);
        Rlgl.SetVertexAttribute(place, numbers, isColor ? Byte : Float, isColor, sizeof(Vertex), (int)Marshal.OffsetOf<Vertex>(field));
        Rlgl.EnableVertexAttribute(place);
    }
}
