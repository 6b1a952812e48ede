namespace Modules.Builder;

public sealed partial class BuilderEvents
{
    /// <summary>Where the camera stands, in the world.</summary>
    public sealed class CameraAnchorInfo
    {
        public Vector3 position;
        public Quaternion rotation = Quaternion.Identity;

        /// <summary>What was put there.</summary>
        public Transform? targetTransform;

        /// <summary>Keeps the place of this moment.</summary>
        public static CameraAnchorInfo CreateWithTransform(Transform transform) => new() { position = transform.Position, rotation = transform.Rotation };

        public void ApplyToTransform(Transform transform)
        {
            transform.Position = position;
            transform.Rotation = rotation;
            targetTransform = transform;
        }
    }

    public sealed class CameraMoveStartInfo(CameraAnchorInfo target)
    {
        public CameraAnchorInfo target = target;

        public CameraMoveStartInfo(Transform transform)
            : this(CameraAnchorInfo.CreateWithTransform(transform)) { }
    }

    public sealed record ItemUnlockInfo(string itemId, string variantId);

    public sealed record ItemVariantPreviewInfo(string itemId, string variantId);

    public sealed record ItemUnlockForRewardedVideoInfo(string adPlacement, string rewardName);
}
