using Kvor.Services;

namespace Kvor.Gui;

/// <summary>A thing that can be placed by its middle and set down on its lower edge.</summary>
/// <param name="wrapperObject">Its origin is the middle of what it holds.</param>
/// <param name="bottomLocalPosition">Where the thing ends, as seen from there.</param>
public sealed record ItemUnlockObject(SceneObject wrapperObject, Vector3 bottomLocalPosition);

/// <summary>Models of whatever can be worn.</summary>
public sealed class ItemUnlockObjectFactory(IAssetServices assetServices)
{
    /// <summary>Plumbers and hose ends answer their template, pets a new one.</summary>
    public SceneObject? SpawnByEnumType(object? itemEnum) =>
        itemEnum switch
        {
            PlumberSkinType plumber => Create(plumber, null),
            ConnectorType connector => Create(connector, null),
            PetType pet => Create(pet, null),
            _ => throw new ArgumentOutOfRangeException(nameof(itemEnum), itemEnum, "There is no model of this."),
        };

    public SceneObject? Create(PlumberSkinType type, Transform? parent) => assetServices.PlumberSkinAssetService.InstantiateSkin(type, parent);

    public SceneObject? Create(ConnectorType type, Transform? parent) => assetServices.ConnectorSkinAssetService.InstantiateSkin(type, parent);

    public SceneObject? Create(PetType type, Transform? parent) => assetServices.PetSkinAssetService.InstantiateSkin(type, parent);

    public ItemUnlockObject CreateMeshCenterWrapper(SceneObject source)
    {
        var (low, high) = MeasureMeshes(source);
        var wrapper = new SceneObject(source.Name + "_mesh_center_wrapper", source.Transform);
        wrapper.Transform.LocalPosition = new Vector3(0, (low.Y + high.Y) / 2, 0);
        wrapper.Transform.SetParent(null);
        source.Transform.SetParent(wrapper.Transform);
        return new ItemUnlockObject(wrapper, new Vector3(0, (low.Y - high.Y) / 2, 0));
    }

    /// <summary>From the object's own view. Its origin always belongs to it.</summary>
    private static (Vector3 Low, Vector3 High) MeasureMeshes(SceneObject source)
    {
        var (low, high) = (Vector3.Zero, Vector3.Zero);
        var parts = new List<MeshRenderer>();
        source.GetBelow(parts);
        foreach (var part in parts)
        {
            if (part.Mesh is not { } mesh)
                continue;
            foreach (var corner in (ReadOnlySpan<Vector3>)[mesh.Bounds.Low, mesh.Bounds.High])
            {
                var place = source.Transform.PointToLocal(part.Transform.PointToWorld(corner));
                (low, high) = (Vector3.Min(low, place), Vector3.Max(high, place));
            }
        }
        return (low, high);
    }
}
