using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A mesh in the memory of the graphics device.</summary>
internal sealed unsafe class DeviceMesh : IDisposable
{
    private readonly DeviceCorners corners = new();
    private int version = -1;
    private double drawn;

    public static DeviceMesh Of(Mesh mesh)
    {
        if (mesh.OnDevice is not DeviceMesh made)
            mesh.OnDevice = made = DeviceThings.Keep(mesh, new DeviceMesh());
        made.drawn = Time.UnscaledNow;
        if (made.version != mesh.Version)
            made.Send(mesh);
        return made;
    }

    public void Draw(int start, int count) => corners.Draw(start, count);

    /// <summary>Gives its memory back where it has not been drawn for long. It is sent anew when it is drawn again.</summary>
    public void Rest()
    {
        if (DeviceThings.IsForgotten(drawn))
            Dispose();
    }

    public void Dispose()
    {
        corners.Dispose();
        version = -1;
    }

    private void Send(Mesh mesh)
    {
        // Whoever rewrites a mesh once will do it again, and then there should be room.
        bool changes = version >= 0;
        version = mesh.Version;
        if (!corners.Hold(mesh.Vertices.Length, mesh.Indices.Length))
            Make(mesh.Vertices.Length, mesh.Indices.Length, changes);
        corners.Send(mesh.Vertices, mesh.Indices);
    }

    private void Make(int cornerCount, int indexCount, bool changes)
    {
        int spare = changes ? 2 : 1;
        corners.Make(cornerCount * spare, indexCount * spare, sizeof(Vertex), changes);
        Attribute(0, 3, nameof(Vertex.Position));
        Attribute(1, 3, nameof(Vertex.Normal));
        Attribute(2, 2, nameof(Vertex.Uv));
        Attribute(3, 2, nameof(Vertex.Finish));
        Attribute(4, 4, nameof(Vertex.Color));
        Attribute(5, 4, nameof(Vertex.Extra));
    }

    private static void Attribute(uint place, int numbers, string field) =>
        DeviceCorners.Attribute(place, numbers, sizeof(Vertex), (int)Marshal.OffsetOf<Vertex>(field), isColor: field == nameof(Vertex.Color));
}
