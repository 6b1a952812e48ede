namespace Engine;

/// <summary>
/// A soft tube from its own object to another, wherever the two go: arms, legs, cables. Whoever moves a hand needs no elbow for it.
/// </summary>
public sealed class TubeRenderer : Renderer
{
    private static readonly int points = Shader.Property("_Points");
    private static readonly Dictionary<string, Mesh> meshes = [];

    /// <summary>Where it ends.</summary>
    [Authored] private Transform end;

    /// <summary>Radii, spread evenly over the way.</summary>
    [Authored] private float[] thick = [0.43f, 0.37f];

    /// <summary>One colour, or stripes in turn.</summary>
    [Authored] private Color[] colors = [Color.White];

    [Authored] private int stripes = 7;
    [Authored] private float gloss = 0.35f;

    /// <summary>Where its middle goes when the ends come close.</summary>
    [Authored] private Vector3 bend;

    /// <summary>The distance of the ends at which it is straight.</summary>
    [Authored] private float reach = 3.7f;

    /// <summary>Turns its y axis along the way in which the tube arrives, as a palm does. What the hand holds need not turn with it.</summary>
    [Authored] private Transform? turned;

    private readonly Vector4[] curve = new Vector4[4];
    private Mesh? mesh;

    private protected override Material[] UsualMaterials => Engine.UsualMaterials.Limbs;

    protected internal override void Draw(DrawList list)
    {
        if (!end.Exists() || DrawnMaterials is not [var material, ..])
            return;
        // Templates are photographed without ever having lived.
        if (Owner.IsTemplate)
            LateUpdate();
        var to = Transform.PointToLocal(end.Position);
        var middle = Middle(to);
        curve[1] = new Vector4(middle * 0.67f, 0);
        curve[2] = new Vector4(Vector3.Lerp(to, middle, 0.67f), 0);
        curve[3] = new Vector4(to, 0);
        OwnValues.Set(points, curve);
        mesh ??= FindMesh();
        // The shader takes it anywhere within its reach.
        list.Add(this, mesh, material, Transform.ToWorld, reach: (new Vector3(-2 * reach), new Vector3(2 * reach)));
    }

    /// <summary>After animators have moved the end.</summary>
    protected internal override void LateUpdate()
    {
        if (!turned.Exists() || !end.Exists())
            return;
        var to = Transform.PointToLocal(end.Position);
        var (from, at) = (Transform.PointToWorld(Middle(to)), end.Position);
        if (turned.Parent is { } parent)
            (from, at) = (parent.PointToLocal(from), parent.PointToLocal(at));
        turned.LocalAngles = new Vector3(0, 0, MathF.Atan2(at.Y - from.Y, at.X - from.X) * Angles.ToDegrees - 90);
    }

    private Vector3 Middle(Vector3 to) => to / 2 + bend * Math.Max(0, 1.3f * (1 - to.Length() / reach));

    /// <summary>Tubes that look alike share a mesh.</summary>
    private Mesh FindMesh()
    {
        string look = $"{string.Join(' ', thick)} {string.Join(' ', colors)} {stripes} {gloss}";
        if (!meshes.TryGetValue(look, out var known))
            meshes[look] = known = new MeshBuilder().Limb(thick, colors, stripes, gloss).Build("limb");
        return known;
    }
}
