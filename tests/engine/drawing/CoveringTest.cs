namespace Tests.Drawings;

public sealed class CoveringTest : IDisposable
{
    private static readonly Shader picture = new("picture", "#pragma surface alpha joined");

    /// <summary>A room is not painted behind a screen whose ground hides all of it, and is as soon as anything of it can be seen.</summary>
    [Theory]
    [InlineData(60, 1, true)]
    [InlineData(60, 0.99f, false)]
    [InlineData(39, 1, false)]
    public void A_screen_with_a_ground_hides_the_room(float size, float cover, bool hides)
    {
        var (room, screen) = (CameraTest.NewCamera("room"), CameraTest.NewCamera("screen"));
        (screen.Depth, screen.Backdrop, screen.LayerMask) = (1, Backdrop.None, Layers.Mask("Water"));
        room.LayerMask = ~screen.LayerMask;
        var ground = new SceneObject("ground") { Layer = Layers.Find("Water") }.Add<MeshRenderer>();
        ground.Mesh = new MeshBuilder().Card(new Vector2(size)).Build();
        foreach (ref var corner in ground.Mesh.Edit())
            corner.Color = (ColorBytes)new Color(1, 1, 1, cover);
        ground.SharedMaterial = new Material(picture);

        Assert.Equal(hides ? 1 : 0, Painter.FirstSeen(Drawing.Frame(), isFull: true, out bool isCovered));
        Assert.True(isCovered);
    }

    public void Dispose() => Runtime.Reset();
}
