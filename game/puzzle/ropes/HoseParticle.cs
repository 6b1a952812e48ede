namespace Quellan.Pipes;

/// <summary>A picture that runs along the curve of a hose, and waits for its next turn.</summary>
public class HoseParticle
{
    private const float BaseVelocity = 0.015f;

    /// <summary>Speeds are for so many frames a second.</summary>
    private const float FrameRate = 60;

    private readonly float radius;
    private readonly bool reverse;
    private readonly Action<HoseParticle> onComplete;
    private Vector3 initialLocalPosition;
    private float velocity;

    /// <param name="parent">It runs as far in front of the hose as this stands.</param>
    /// <param name="onComplete">Called whenever it is free again.</param>
    public HoseParticle(HoseParticleSystemInfo particleSystemInfo, Transform parent, Action<HoseParticle> onComplete)
    {
        Transform = new SceneObject("HoseParticle", parent).Transform;
        radius = particleSystemInfo.spawnRadius;
        reverse = particleSystemInfo.reverse;
        this.onComplete = onComplete;
        Renderer = Initialize(particleSystemInfo);
    }

    protected Transform Transform { get; }

    /// <summary>What is seen of it.</summary>
    protected Renderer Renderer { get; }

    /// <summary>The part of its way that is behind it.</summary>
    protected float Progress { get; private set; }

    protected bool IsActive { get; private set; }

    /// <summary>Sends it on its way, in a lane and at a pace of its own.</summary>
    public void Emit()
    {
        IsActive = true;
        Progress = 0;
        Transform.Owner.IsActive = true;
        initialLocalPosition = new Vector3(GetRandomValue(), GetRandomValue(), 0) * radius;
        Transform.LocalPosition = initialLocalPosition;
        velocity = BaseVelocity + GetRandomValue() * 0.005f;
    }

    /// <param name="nodes">The curve, seen from the hose's place.</param>
    /// <param name="wet">Where the liquid begins and ends: nobody sees a particle run ahead of it.</param>
    public virtual void UpdateParticle(List<Vector4> nodes, float splineLength, (float Start, float End) wet)
    {
        if (!IsActive)
            return;
        UpdatePosition(nodes);
        float place = reverse ? 1 - Progress : Progress;
        Renderer.IsEnabled = place > wet.Start && place < wet.End;
        Progress += velocity * 10 / splineLength * (Time.UnscaledFrame * FrameRate);
        if (Progress >= 1)
            Reset();
    }

    public virtual void Reset()
    {
        if (!IsActive)
            return;
        IsActive = false;
        Transform.Owner.IsActive = false;
        onComplete(this);
    }

    protected virtual Renderer Initialize(HoseParticleSystemInfo particleSystemInfo)
    {
        var renderer = Transform.Owner.Add<SpriteRenderer>();
        renderer.Sprite = particleSystemInfo.sprite;
        renderer.Color = Color.White.WithAlpha(particleSystemInfo.opacity);
        Transform.LocalScale = new Vector3(particleSystemInfo.scale + GetRandomValue() * 0.1f);
        return renderer;
    }

    protected virtual void UpdatePosition(List<Vector4> nodes) =>
        Transform.Position = GetLocationByProgress(Progress, nodes) + Transform.Parent!.Position;

    protected Vector3 GetLocationByProgress(float progress, List<Vector4> nodes)
    {
        float at = (nodes.Count - 1) * Math.Clamp(progress, 0, 1);
        int from = Math.Min((int)at, nodes.Count - 2);
        int direction = reverse ? -1 : 1;
        int first = reverse ? nodes.Count - 1 - from : from;
        var (start, end) = (nodes[first].AsVector3(), nodes[first + direction].AsVector3());
        var along = (end - start).Normalized;
        var lane = new Vector3(-along.Y * initialLocalPosition.X, along.X * initialLocalPosition.Y, 0);
        return Vector3.Lerp(start, end, at - from) + lane;
    }

    /// <summary>-0.5 to 0.5.</summary>
    private static float GetRandomValue() => Chance.Between(-0.5f, 0.5f);
}
