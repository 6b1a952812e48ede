namespace Quellan.Pipes;

/// <summary>Makes a thing pulse once a second, so that the player sees where to go.</summary>
public sealed class BlinkTweener : Component
{
    private static readonly int falloffPower = Shader.Property("_FalloffPower");

    private readonly PropertySet propertyBlock = new();
    private Tween? sequence;
    private Renderer? myRenderer;
    private Transform? valveTransform;
    private Vector3 initSize;

    public event Action? OnMaterialSet;

    public void Initialize(SceneObject target)
    {
        (myRenderer, valveTransform, initSize) = (target.Get<Renderer>(), target.Transform, target.Transform.LocalScale);
        SetTintEffect(1);
    }

    public void StartBlinkEffect()
    {
        sequence.Kill();
        if (valveTransform is null)
            return;
        Transform.LocalScale = Vector3.One;
        sequence = Pulse.Start(this, valveTransform, initSize, 1.1f, SetTintEffect);
    }

    public void StopBlinkEffect() => Pulse.Fade(sequence);

    public void SetTintEffect(float value)
    {
        propertyBlock.Set(falloffPower, value);
        myRenderer?.WriteBlock(propertyBlock);
    }

    /// <summary>A theme paints it.</summary>
    public void SetPropertyColor(Color color, int property)
    {
        propertyBlock.Set(property, color);
        myRenderer?.WriteBlock(propertyBlock);
        OnMaterialSet.Raise();
    }
}
