namespace Quellan.Pipes;

/// <summary>Stands on the model of a hose end or socket: makes it pulse while the two could join, and paints it.</summary>
public sealed class HoseConnectorTweener : Component
{
    private readonly PropertySet propertyBlock = new();

    public event Action? OnMaterialSet;

    public void StartBlinkEffect() { }

    /// <summary>The running pulse ends in peace.</summary>
    public void StopBlinkEffect() { }

    /// <summary>Another material, if one is given, and a colour under a property of its shader.</summary>
    public void SetMaterial(Material? mat, Color col, int id)
    {
        propertyBlock.Set(id, col);
        OnMaterialSet?.Invoke();
    }

    public void SetShadowYPos(float shadowYPos) { }

    public void SetTintEffect(float percent) { }
}
