using Kvor.Services;
using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

/// <summary>
/// One drop of loose liquid. Drops bump and flow as discs; what is seen is the sum of their soft spots.
/// A drop of a finite life returns to the source that made it, others fall back to where they came from.
/// </summary>
public sealed partial class LiquidParticle : Component
{
    /// <summary>A pond must keep moving, a splash must come to rest.</summary>
    private const float PondDrag = 0.2f;
    private const float SplashDrag = 1.3f;

    /// <summary>Below 1 more drops are needed until they are seen.</summary>
    [Authored] private float alphaMultiplier = 1;

    /// <summary>An endless drop that is lower than this begins anew.</summary>
    [Authored] private float minY = -100;

    private LiquidSource.LiquidParticleSystemInfo sourceInfo;
    private FlatBody rigidBody = null!; // every template has one
    private Transform? sourceTransform;
    private bool isActive;
    private bool infinite;
    private float life;
    private Color color;

    static LiquidParticle() => Runtime.AlsoReset(static () => OnComplete = null);

    /// <summary>The life of any drop has ended.</summary>
    public static event Action<LiquidParticle>? OnComplete;

    public float Velocity => rigidBody.Velocity.Length();

    public LiquidType Liquid => sourceInfo.liquid;

    public Color Color => color;

    /// <summary>It belongs to a pond: it is never used up.</summary>
    public bool IsEndless => infinite;

    /// <summary>It falls or lies somewhere, and is seen.</summary>
    internal bool IsActive => isActive;

    internal ref readonly LiquidSource.LiquidParticleSystemInfo SourceInfo => ref sourceInfo;

    /// <summary>Makes it a drop of this liquid, which comes from here. Call <see cref="Emit"/> next.</summary>
    public void Initialize(LiquidSource.LiquidParticleSystemInfo particleSystemInfo, LiquidData.LiquidColorInfo colorInfo, Transform source)
    {
        (sourceInfo, sourceTransform) = (particleSystemInfo, source);
        Owner.Layer = LayerManager.WaterLayer;
        infinite = sourceInfo.life is 0 or float.PositiveInfinity;
        Paint(colorInfo);
        rigidBody = Get<FlatBody>() ?? throw new InvalidOperationException($"{this} needs a FlatBody to fall.");
        rigidBody.Drag = infinite ? PondDrag : SplashDrag;
        Transform.LocalScale = new Vector3(sourceInfo.startScale);
        trailRenderer = trail?.Get<SpriteRenderer>();
    }

    /// <summary>It leaves its source, now.</summary>
    public void Emit()
    {
        if (!sourceTransform.Exists())
        {
            // The pipe it poured out of is gone, and there is nowhere to begin anew.
            DisableParticle();
            return;
        }
        (isActive, life) = (true, 0);
        Owner.IsActive = true;
        float spread = sourceInfo.angleVariance * (0.5f - Chance.Between(0f, 1f));
        var way = Vector3.Transform(-Vector3.UnitX, Angles.About(Vector3.UnitZ, spread) * sourceTransform.Rotation);
        rigidBody.Velocity = way.Flat * sourceInfo.speed;

        float distance = sourceInfo.spawnRadius * Chance.Between(0f, 1f);
        var (sin, cos) = MathF.SinCos(MathF.Tau * Chance.Between(0f, 1f));
        Transform.Position = sourceTransform.Position + new Vector3(cos, sin, 0) * distance;
    }

    /// <summary>It left some time ago.</summary>
    internal void MoveOn(float seconds) => Transform.Position += (rigidBody.Velocity * seconds).WithZ(0);

    public void DisableParticle()
    {
        isActive = false;
        Owner.IsActive = false;
        OnComplete.Raise(this);
    }

    protected override void Update()
    {
        if (!isActive)
            return;
        UpdateTrail();
        if (infinite)
        {
            rigidBody.AddForce(new Vector2(0, -sourceInfo.additionalGravity));
            if (Transform.Position.Y < minY)
                Emit();
            return;
        }
        float part = life / sourceInfo.life;
        Transform.LocalScale = new Vector3(float.Lerp(sourceInfo.startScale, sourceInfo.endScale, part * part));
        life += Time.Frame;
        if (sourceInfo.life <= life)
            DisableParticle();
    }
}
