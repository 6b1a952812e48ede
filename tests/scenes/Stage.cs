namespace Scenes;

/// <summary>What many scenes need before anything can be seen.</summary>
internal static class Stage
{
    /// <summary>The game's usual view: 40 units high.</summary>
    public static Camera Camera()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -40);
        (camera.Backdrop, camera.BackColor, camera.BottomColor) = (Backdrop.Gradient, Color.Parse("#A99BEA"), Color.Parse("#8E7FD6"));
        return camera;
    }

    /// <summary>The wall behind everything. Shadows fall on it as if it were near.</summary>
    public static void Wall()
    {
        var wall = Show(new MeshBuilder().Card(new Vector2(40, 60)).Build(), "Wall", new Vector3(0, 0, 50));
        wall.Material!.Properties.Set(Shader.Property("_Closer"), 46f);
    }

    public static MeshRenderer Show(Mesh mesh, string shader, Vector3 place)
    {
        var renderer = new SceneObject(shader).Add<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial) = (mesh, new Material(Assets.Load<Shader>("Shaders/" + shader)!));
        renderer.Transform.Position = place;
        return renderer;
    }

    public static MeshRenderer ShowTube() => MakeTube(Show(new Mesh(), "Hose", default));

    /// <summary>Gives it what the hose shader bends along its curve.</summary>
    public static MeshRenderer MakeTube(MeshRenderer renderer)
    {
        const int Rings = 300;
        const int Around = 16;
        var corners = new List<Vertex>();
        var triangles = new List<ushort>();
        for (int i = 0; i <= Rings; i++)
            for (int j = 0; j <= Around; j++)
            {
                float angle = j * MathF.Tau / Around;
                corners.Add(new Vertex { Position = new Vector3(i / (float)Rings, MathF.Sin(angle), -MathF.Cos(angle)) });
                if (i == Rings || j == Around)
                    continue;
                int at = i * (Around + 1) + j;
                foreach (int corner in (ReadOnlySpan<int>)[at, at + 1, at + Around + 2, at, at + Around + 2, at + Around + 1])
                    triangles.Add((ushort)corner);
            }
        var mesh = new Mesh();
        mesh.Set(corners.ToArray(), triangles.ToArray());
        (renderer.Mesh, renderer.Reach) = (mesh, (new Vector3(-20), new Vector3(20)));
        return renderer;
    }
}
