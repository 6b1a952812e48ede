namespace Modules.General;

public static partial class SceneObjectExtension
{
    private static readonly List<MeshRenderer> meshes = [];

    static SceneObjectExtension() => Runtime.AlsoReset(static () => replaceShader = null);

    /// <summary>Draws everything with this shader instead of its own, where it is set.</summary>
    public static Shader? replaceShader { get; set; }

    /// <inheritdoc cref="Render(SceneObject, Vector3, Quaternion, Vector3)"/>
    public static void Render(this SceneObject obj, Vector3 position, Quaternion rotation) => obj.Render(position, rotation, Vector3.One);

    /// <summary>Shows the meshes of an object or a template in the next picture only, as if it stood at another place. Nothing is copied.</summary>
    public static void Render(this SceneObject obj, Vector3 position, Quaternion rotation, Vector3 scale)
    {
        meshes.Clear();
        obj.FindComponentsInChildren(meshes);
        foreach (var part in meshes)
        {
            if (!part.Mesh.Exists())
                continue;
            var place = part.Transform;
            var toWorld =
                Matrix4x4.CreateScale(place.Scale * scale)
                * Matrix4x4.CreateFromQuaternion(rotation * place.Rotation)
                * Matrix4x4.CreateTranslation(position + place.Position - obj.Transform.Position);
            var materials = part.SharedMaterials;
            for (int i = 0; i < materials.Length; i++)
            {
                int painted = materials.Length == 1 ? Mesh.AllParts : Math.Min(i, part.Mesh.PartCount - 1);
                if (materials[i].Exists())
                    PassingMeshes.Instance.Add(part.Mesh, painted, Painted(materials[i]), toWorld);
            }
        }
    }

    private static Material Painted(Material material)
    {
        if (!replaceShader.Exists())
            return material;
        var painted = new Material(replaceShader);
        painted.Properties.CopyFrom(material.Properties);
        return painted;
    }
}
