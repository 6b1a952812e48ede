namespace Modules.General;

/// <summary>Draws what was asked for since the last picture, and forgets it.</summary>
internal sealed class PassingMeshes : Renderer
{
    private static PassingMeshes? instance;

    private readonly List<(Mesh Mesh, int Part, Material Material, Matrix4x4 ToWorld)> meshes = [];
    private int frame;

    static PassingMeshes() => Runtime.AlsoReset(static () => instance = null);

    public static PassingMeshes Instance
    {
        get
        {
            if (instance.Exists())
                return instance;
            var owner = new SceneObject(nameof(PassingMeshes));
            owner.SurviveSceneChanges();
            return instance = owner.Add<PassingMeshes>();
        }
    }

    public void Add(Mesh mesh, int part, Material material, in Matrix4x4 toWorld)
    {
        if (frame != Time.FrameCount)
            meshes.Clear();
        frame = Time.FrameCount;
        meshes.Add((mesh, part, material, toWorld));
    }

    protected override void Draw(DrawList list)
    {
        if (frame != Time.FrameCount)
            return;
        foreach (var (mesh, part, material, toWorld) in meshes)
            list.Add(this, mesh, material, toWorld, part);
    }
}
