namespace Scenes;

/// <summary>What the drawing room can do.</summary>
public sealed class DrawingScenes : SceneBook
{
    public IEnumerable<SceneStep> Balls()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -60);
        (camera.Backdrop, camera.BackColor, camera.BottomColor) = (Backdrop.Gradient, Color.Parse("#A99BEA"), Color.Parse("#8E7FD6"));
        var toy = new Material(Assets.Load<Shader>("Shaders/Toy")!);
        var ball = Ball("#FF5D68");
        foreach (var (x, y, size) in new[] { (-4f, 3f, 3f), (4, 0, 2), (-2, -6, 4) })
        {
            var thing = new SceneObject("ball").Add<MeshRenderer>();
            (thing.Mesh, thing.SharedMaterial) = (ball, toy);
            (thing.Transform.Position, thing.Transform.LocalScale) = (new Vector3(x, y, 0), new Vector3(size));
        }
        yield return Watch("a moment", 1);
    }

    private static Mesh Ball(string color)
    {
        var corners = new List<Vertex>();
        var triangles = new List<ushort>();
        for (int j = 0; j <= 16; j++)
        for (int i = 0; i <= 32; i++)
        {
            var (a, b) = (i / 32f * MathF.Tau, j / 16f * MathF.PI);
            var p = new Vector3(MathF.Sin(b) * MathF.Sin(a), MathF.Cos(b), -MathF.Sin(b) * MathF.Cos(a));
            corners.Add(new Vertex { Position = p, Normal = p, Finish = new(0.8f, 0), Color = (ColorBytes)Color.Parse(color).WithAlpha(0.5f) });
            if (i == 32 || j == 16)
                continue;
            int at = j * 33 + i;
            triangles.AddRange([(ushort)at, (ushort)(at + 1), (ushort)(at + 34), (ushort)at, (ushort)(at + 34), (ushort)(at + 33)]);
        }
        var mesh = new Mesh();
        mesh.Set(corners.ToArray(), triangles.ToArray());
        return mesh;
    }
}
