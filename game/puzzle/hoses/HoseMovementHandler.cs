namespace Quellan.Pipes;

/// <summary>The head of a hose: it follows the finger, flies into sockets and swings home.</summary>
public sealed class HoseMovementHandler : Component
{
    /// <summary>The player pulls (true), or has let go (false).</summary>
    public event Action<bool>? OnDragAttempt;

    public bool IsDragging { get; private set; }

    /// <summary>It flies into a socket: what lies on its way is collected.</summary>
    public bool CanCollectCoin { get; set; }

    /// <param name="touchPosition">Where the pointer is in the world.</param>
    public void OnFingerTouch(Vector2 touchPosition) { }

    /// <param name="delta">Where the pointer is in the world now.</param>
    public void OnFingerDrag(Vector2 delta) => OnDragAttempt?.Invoke(true);

    public void OnFingerTouchEnd() => OnDragAttempt?.Invoke(IsDragging);
}
