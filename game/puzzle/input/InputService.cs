namespace Kvor.Services;

/// <summary>
/// Hands on what the player does over the play area. An object behind the whole interface receives it. It is made when somebody listens:
/// eyes do so before there is a game, and each game brings an interface of its own.
/// </summary>
public sealed class InputService : IInputService, IDisposable
{
    private InputManager? inputManager;
    private Action<PointerEvent>? pointerUp;
    private Action<PointerEvent>? pointerDown;
    private Action<PointerEvent>? dragBegin;
    private Action<PointerEvent>? drag;
    private Action<PointerEvent>? dragEnd;

    public event Action<PointerEvent>? OnPointerUp
    {
        add => Hear(ref pointerUp, value);
        remove => pointerUp -= value;
    }

    public event Action<PointerEvent>? OnPointerDown
    {
        add => Hear(ref pointerDown, value);
        remove => pointerDown -= value;
    }

    public event Action<PointerEvent>? OnDragBegin
    {
        add => Hear(ref dragBegin, value);
        remove => dragBegin -= value;
    }

    public event Action<PointerEvent>? OnDrag
    {
        add => Hear(ref drag, value);
        remove => drag -= value;
    }

    public event Action<PointerEvent>? OnDragEnd
    {
        add => Hear(ref dragEnd, value);
        remove => dragEnd -= value;
    }

    public bool IsDraggingHose { get; set; }
    public Vector3 CurrentHosePosition { get; set; }

    public void ChangeInputState(bool canSend)
    {
        MakeReceiver();
        inputManager?.ChangeInputState(canSend);
    }

    public void Dispose()
    {
        if (inputManager.Exists())
            inputManager.Owner.DestroyNow();
    }

    private void Hear(ref Action<PointerEvent>? listeners, Action<PointerEvent>? listener)
    {
        listeners += listener;
        MakeReceiver();
    }

    private void MakeReceiver()
    {
        if (inputManager.Exists() || GameManager.InstanceIfExist?.GuiRoot is not { } canvas)
            return;
        var template =
            Assets.Load<InputManager>(Paths.Input.InputManagerPath)
            ?? throw new InvalidOperationException($"Nothing can be touched: there is no '{Paths.Input.InputManagerPath}'.");
        inputManager = template.Copy(canvas.Transform);
        // Buttons on the same canvas come first.
        inputManager.Transform.MoveToBack();

        inputManager.OnDragBegin += pointer => dragBegin.Raise(pointer);
        inputManager.OnDragged += pointer => drag.Raise(pointer);
        inputManager.OnDragEnd += pointer => dragEnd.Raise(pointer);
        inputManager.OnPointerSetUp += pointer => pointerUp.Raise(pointer);
        inputManager.OnPointerSetDown += pointer => pointerDown.Raise(pointer);
    }
}
