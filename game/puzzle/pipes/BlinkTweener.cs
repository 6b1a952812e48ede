namespace Quellan.Pipes;

/// <summary>Makes a thing pulse, so that the player sees where to go.</summary>
public sealed class BlinkTweener : Component
{
    private readonly PropertySet propertyBlock = new();

    public event Action? OnMaterialSet;

    public void Initialize(SceneObject target) { }

    public void StartBlinkEffect() { }

    /// <summary>The running pulse ends in peace.</summary>
    public void StopBlinkEffect() { }

    public void SetTintEffect(float value) { }

    public void SetPropertyColor(Color color, int property)
    {
        propertyBlock.Set(property, color);
        OnMaterialSet?.Invoke();
    }
}
