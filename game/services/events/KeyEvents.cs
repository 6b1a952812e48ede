namespace Kvor.Services;

/// <summary>What happens to a key in a level.</summary>
public sealed class KeyEvents
{
    public event Action? KeyCollected;
    public event Action? KeyFlying;
    public event Action? KeyBoxDestroyed;

    public void CollectKey() => KeyCollected.Raise();

    public void FlyKey() => KeyFlying.Raise();

    public void DestroyKeyBox() => KeyBoxDestroyed.Raise();
}
