using Raylib_cs;

namespace Engine;

/// <summary>Corners and triangles in the memory of the graphics device.</summary>
internal sealed unsafe class DeviceCorners : IDisposable
{
    private const int Float = 0x1406;
    private const int Byte = 0x1401;

    private uint array;
    private uint corners;
    private uint triangles;
    private int cornerRoom;
    private int indexRoom;

    /// <summary>There is enough room for so many.</summary>
    public bool Hold(int cornerCount, int indexCount) => array != 0 && cornerCount <= cornerRoom && indexCount <= indexRoom;

    /// <summary>Makes room. What a corner consists of is told next, with <see cref="Attribute"/>.</summary>
    /// <param name="size">Of a corner, in bytes.</param>
    /// <param name="change">They will be sent again and again.</param>
    public void Make(int cornerCount, int indexCount, int size, bool change)
    {
        Dispose();
        (cornerRoom, indexRoom) = (cornerCount, indexCount);
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        triangles = Rlgl.LoadVertexBufferElement(null, indexRoom * sizeof(ushort), change);
        corners = Rlgl.LoadVertexBuffer(null, cornerRoom * size, change);
    }

    /// <param name="offset">In bytes, from the beginning of the corner.</param>
    /// <param name="isColor">Four bytes instead of numbers with a point.</param>
    public static void Attribute(uint place, int numbers, int size, int offset, bool isColor = false)
    {
        Rlgl.SetVertexAttribute(place, numbers, isColor ? Byte : Float, isColor, size, offset);
        Rlgl.EnableVertexAttribute(place);
    }

    public void Send<T>(ReadOnlySpan<T> places, ReadOnlySpan<ushort> indices)
        where T : unmanaged
    {
        Rlgl.EnableVertexArray(array);
        fixed (T* first = places)
            Rlgl.UpdateVertexBuffer(corners, first, places.Length * sizeof(T), 0);
        fixed (ushort* first = indices)
            Rlgl.UpdateVertexBufferElements(triangles, first, indices.Length * sizeof(ushort), 0);
    }

    /// <param name="start">Of the first triangle, among the indices.</param>
    /// <param name="count">Of indices.</param>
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
}
