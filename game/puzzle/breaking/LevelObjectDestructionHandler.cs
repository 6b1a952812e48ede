using Kvor.Services;

/// <summary>
/// A thing that shatters when something hits it hard enough, or when its owner wants it: an intact look gives way to loose pieces.
/// </summary>
public sealed partial class LevelObjectDestructionHandler : Component, ICollisionListener, IParticleListener
{
    [Service] private ISoundsService sounds;
    [Service] private IVibrationService vibration;

    private const float EffectSeconds = 4;

    [Authored] private ObjectType objectType;

    /// <summary>The least speed of a blow, or of all particles together that hit it at once.</summary>
    [Authored] private float minForceToBreak = 10;

    [Authored] private SceneObject? activeRoot;
    [Authored] private SceneObject? shatteredRoot;

    /// <summary>Without one it breaks in silence.</summary>
    [Authored] private SceneObject? collisionEffect;

    [Authored] private bool shouldScaleDownParts;
    [Authored] private bool shouldAddImpulse = true;
    [Authored] private float impulseMultiplier = 1;

    private FlatCollider? objectCollider;

    /// <summary>It was hit or tapped to pieces. Its owner's own break is not told.</summary>
    public event Action<LevelObjectDestructionHandler>? OnDestroyed;

    /// <summary>The whole of it, with all that belongs to it.</summary>
    [field: Authored] public SceneObject? MainObject { get; private set; }

    public bool IsBroken { get; private set; }

    /// <summary>Neither blows nor taps break it now.</summary>
    public bool IsLockedForCollision { get; set; }

    /// <summary>Intact again.</summary>
    public void Reset()
    {
        Show(isWhole: true);
        foreach (var piece in shatteredObjects)
            piece.Reset();
        objectCollider?.IsEnabled = true;
        (IsLockedForCollision, IsBroken) = (false, false);
    }

    /// <summary>Broken by its owner: the pieces fly up and fall.</summary>
    public void Break()
    {
        if (IsBroken)
            return;
        IsBroken = true;
        Show(isWhole: false);
        if (shatteredRoot is null)
            return;
        AddImpulse(shatteredRoot.Transform.Position.Flat, Vector2.UnitY, impulseMultiplier);
        shatteredRoot.Get<FracturesHandler>()?.StartTimer();
    }

    /// <summary>Broken by a finger.</summary>
    public void DestroyObject() => TryCollide(null);

    /// <param name="impulseAction">Throws the pieces.</param>
    public void TryCollide(Action? impulseAction)
    {
        if (IsLockedForCollision || IsBroken)
            return;
        (IsLockedForCollision, IsBroken) = (true, true);
        objectCollider?.IsEnabled = false;
        if (activeRoot is not null && shatteredRoot is not null)
        {
            Show(isWhole: false);
            if (shouldAddImpulse)
                impulseAction?.Invoke();
        }
        if (collisionEffect is not null)
        {
            collisionEffect.Copy(Transform).Destroy(EffectSeconds);
            PlaySound();
        }
        if (objectType == ObjectType.Mud)
            vibration.PlayVibration(HapticType.MediumImpact);
        OnDestroyed.Raise(this);
    }

    public void CollisionBegan(in Collision collision)
    {
        var (point, velocity) = (collision.Point, collision.Velocity);
        // Pieces of another one break nothing, or a single tap would set off all that lies around.
        if (velocity.Length() >= minForceToBreak && collision.Other.GetAbove<LevelObjectDestructionHandler>() is null)
            TryCollide(() => AddImpulse(point, velocity, velocity.Length()));
    }

    /// <summary>Many slow drops add up.</summary>
    public void ParticlesHit(ParticleEffect effect, FlatCollider target, List<ParticleHit> hits)
    {
        if (hits.Sum(static hit => hit.Velocity.Length()) < minForceToBreak)
            return;
        var last = hits[^1];
        TryCollide(() => AddImpulse(last.Point.Flat, last.Velocity.Flat, last.Velocity.Length()));
    }

    public void PlaySound()
    {
        string? sound = objectType switch
        {
            ObjectType.Mud => "sand_dirt",
            ObjectType.Bottle => "glass_break",
            ObjectType.Chicken => "chicken_disappear",
            ObjectType.Duck => "rubber_toy",
            _ => null,
        };
        if (sound is not null)
            sounds.Play(sound);
    }

    protected override void Created()
    {
        objectCollider = Get<FlatCollider>();
        FindPieces();
        Reset();
    }

    /// <summary>For whoever builds breakable things.</summary>
    protected override void Update()
    {
        if (Application.HasDeveloperTools && Keys.WasPressed(Key.Space))
            Break();
    }

    private void Show(bool isWhole)
    {
        activeRoot?.IsActive = isWhole;
        shatteredRoot?.IsActive = !isWhole;
    }
}
