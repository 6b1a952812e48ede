namespace Scenes;

/// <summary>What the drawing room can do.</summary>
public sealed class DrawingScenes : SceneBook
{
    public IEnumerable<SceneStep> Balls()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -60);
        (camera.Backdrop, camera.BackColor, camera.BottomColor) = (Backdrop.Gradient, Color.Parse("#A99BEA"), Color.Parse("#8E7FD6"));
        Show(new MeshBuilder().Card(new(30, 50)), "Wall", 0, 0, 50).Material!.Properties.Set(Shader.Property("_Closer"), 50f);
        Show(new MeshBuilder().Paint("FF5D68", .8f).Ball(2), "Toy", -8, 15);
        Show(new MeshBuilder().Paint("FFC42E", .8f).Box(new(1.5f, 1, 1)), "Toy", -3, 15);
        Show(new MeshBuilder().Paint("18B5A8", .8f).Ring(1.5f, .5f), "Toy", 2, 15);
        Show(new MeshBuilder().Paint("4CD964", .8f).Star(2), "Toy", 7, 15);
        Show(new MeshBuilder().Paint("FFFFFF", .8f).Lathe([new(0, -2), new(1, -2), new(1.8f, -1), new(1, 1), new(.5f, 2), new(0, 2)], [new(-1, Color.Parse("FF5D68"), .1f), new(0, Color.Parse("FFC42E")), new(2, Color.Parse("18B5A8"))]), "Toy", -8, 9);
        Show(new MeshBuilder().Paint("FF8FB8", .8f).Tube([new(-1, -1, 0), new(0, 1, 0), new(1, -1, 0)], [.3f, .7f, .2f]), "Toy", -3, 9);
        Show(new MeshBuilder().Paint("FF5D7E", .8f).Extrude("M0,1.72 C-1.95,.06 -1.80,-1.66 -.66,-1.66 C-.14,-1.66 0,-1.46 0,-1.34 C0,-1.46 .14,-1.66 .66,-1.66 C1.80,-1.66 1.95,.06 0,1.72 Z", .5f, .4f), "Toy", 2, 9);
        Show(new MeshBuilder().Paint("FFF9F0", .9f).Pebble(new(2, 1, 1)), "Toy", 7, 9);
        var pipe = Show(new MeshBuilder().Paint("FFF1DC", .9f).Pipe([new(-12, 0, 0), new(-4, 0, 0), new(-4, -6, 0)], .82f), "Pipe", 0, 4);
        pipe.Material!.Properties.Set(Shader.Property("_CutOff"), .6f);
        Show(new MeshBuilder().Numbers(new(-2, 2, 0, 0)).Card(new(3, 4)), "Tank", 3, 3).Material!.Properties.Set(Shader.Property("_Mask_Offset"), .2f);
        Show(new MeshBuilder().Paint("86E0D2").Numbers(new(1.3f, 1, 0, 0)).Sheet(new(-2, -2, 0), new(2, -2, 0), new(2, 2, 0), new(-2, 2, 0), default, new(4, 4)), "Tiles", 8, 3);
        Show(new MeshBuilder().Paint("FFEBB4").Numbers(new(1.7f, 1, 0, 0)).Sheet(new(-2, -2, 0), new(2, -2, 0), new(2, 2, 0), new(-2, 2, 0), default, new(4, 4)), "Paper", 8, -3);
        Show(new MeshBuilder().Paint("FF9E86").Sheet(new(-2, -2, 0), new(2, -2, 0), new(2, 2, 0), new(-2, 2, 0), new(-1, 0), new(1, 1)), "Checker", 8, -8);
        Show(new MeshBuilder().Paint("E8926B").Numbers(new(1, 1, 0, 0)).Sheet(new(-2, -2, 0), new(2, -2, 0), new(2, 2, 0), new(-2, 2, 0), default, new(4, 4)), "Planks", 8, -13);
        Show(new MeshBuilder().Card(new(2, 2)), "Bubble", 3, -3, -3);
        Show(new MeshBuilder().Paint("FFC8A2", .3f).Numbers(new(1, 0, 0, 0)).Ball(new Vector3(1.1f, 1.4f, .7f)), "Eye", 3, -7);
        Show(new MeshBuilder().Paint("2E1A55").Numbers(new(.5f, 0, 0, 0)).Card(new(5, 2)), "Spot", 3, -9, -1);
        var hose = Show(HoseMesh(), "Hose", 0, 0, -1).Material!.Properties;
        var path = new Vector4[40];
        for (int i = 0; i < 40; i++) { float t = i / 39f; path[i] = new(-8 + 9 * t, -6 - 6 * t + 2 * MathF.Sin(t * 6), 0, 0); }
        hose.Set(Shader.Property("_Positions"), path);
        hose.Set(Shader.Property("_VisiblePart"), 12f / 50);
        hose.Set(Shader.Property("_WaterEnd"), .6f);
        yield return Watch("a moment", 1);
    }

    private static Mesh HoseMesh()
    {
        var corners = new List<Vertex>(); var triangles = new List<ushort>();
        for (int i = 0; i <= 300; i++) for (int j = 0; j <= 16; j++)
        {
            float a = j / 16f * MathF.Tau;
            corners.Add(new Vertex { Position = new(i / 300f, MathF.Sin(a), -MathF.Cos(a)) });
            if (i == 300 || j == 16) continue;
            int e = i * 17 + j;
            triangles.AddRange([(ushort)e, (ushort)(e + 1), (ushort)(e + 18), (ushort)e, (ushort)(e + 18), (ushort)(e + 17)]);
        }
        var mesh = new Mesh(); mesh.Set(corners.ToArray(), triangles.ToArray()); mesh.Bounds = (new(-20), new(20)); return mesh;
    }

    private static MeshRenderer Show(MeshBuilder mesh, string shader, float x, float y, float z = 0) => Show(mesh.Build(), shader, x, y, z);
    private static MeshRenderer Show(Mesh mesh, string shader, float x, float y, float z = 0)
    {
        var thing = new SceneObject(shader).Add<MeshRenderer>();
        (thing.Mesh, thing.SharedMaterial) = (mesh, new Material(Assets.Load<Shader>("Shaders/" + shader)!));
        thing.Transform.Position = new Vector3(x, y, z);
        return thing;
    }
}
