using Quellan.Data;

/// <summary>What is left when it is broken.</summary>
public sealed partial class LevelObjectDestructionHandler
{
    /// <summary>The thing itself and then its pieces.</summary>
    private readonly List<ShatteredObjectController> shatteredObjects = [];

    /// <summary>Every piece gets the same change of speed, whatever it weighs.</summary>
    public void AddImpulse(Vector2 point, Vector2 direction, float force)
    {
        foreach (var piece in shatteredObjects)
            if (piece.Owner != Owner && piece.Get<FlatBody>() is { IsRunning: true } body)
                body.AddImpulse(direction.Normalized * (force * impulseMultiplier * body.Mass), point);
    }

    private void FindPieces()
    {
        Follow(Transform, shouldScaleDown: false);
        if (shatteredRoot is null)
            return;
        var parts = new List<Transform>();
        shatteredRoot.GetBelow(parts, evenInactive: true);
        foreach (var part in parts)
            if (part != shatteredRoot.Transform)
                Follow(part, shouldScaleDownParts);
    }

    private void Follow(Transform part, bool shouldScaleDown)
    {
        var piece = part.Owner.Add<ShatteredObjectController>();
        piece.Init(shouldScaleDown);
        shatteredObjects.Add(piece);
    }

    /// <summary>Knows where a part stood, and lets it shrink away once it lies around.</summary>
    public sealed class ShatteredObjectController : Component
    {
        private Vector3 defaultPosition;
        private Quaternion defaultRotation;
        private Vector3 startScale;
        private bool shouldScaleDown;
        private Tween? scaleTween;

        public void Init(bool shouldDownscale)
        {
            shouldScaleDown = shouldDownscale;
            (defaultPosition, defaultRotation, startScale) = (Transform.LocalPosition, Transform.LocalRotation, Transform.LocalScale);
            Reset();
        }

        public void Reset()
        {
            (Transform.LocalPosition, Transform.LocalRotation, Transform.LocalScale) = (defaultPosition, defaultRotation, startScale);
            Get<FlatBody>()?.Sleep();
        }

        protected override void Enabled()
        {
            if (!shouldScaleDown)
                return;
            var times = DataHub.Instance.DestroyableObject;
            scaleTween = this.ScaleTo(0, times.ScaleDownDuration).Delayed(times.ScaleDownDelay).EndsWith(this);
        }

        protected override void Disabled()
        {
            scaleTween.Kill();
            scaleTween = null;
        }
    }
}
