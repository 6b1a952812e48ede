namespace Kvor.Services;

/// <summary>Hands on what the player does over the play area. The object that receives it is made with the service and lies behind the whole interface.</summary>
public sealed class InputService : IInputService, IDisposable
{
    private readonly InputManager inputManager;

    public InputService()
    {
        var template =
            Assets.Load<InputManager>(Paths.Input.InputManagerPath)
            ?? throw new InvalidOperationException($"Nothing can be touched: there is no '{Paths.Input.InputManagerPath}'.");
        inputManager = template.Copy(GameManager.InstanceIfExist?.GuiRoot?.Transform);
        // Buttons on the same canvas come first.
        inputManager.Transform.MoveToBack();

        inputManager.OnDragBegin += Begin;
        inputManager.OnDragged += Drag;
        inputManager.OnDragEnd += End;
        inputManager.OnPointerSetUp += Release;
        inputManager.OnPointerSetDown += Press;
    }

    public event Action<PointerEvent>? OnPointerUp;
    public event Action<PointerEvent>? OnPointerDown;
    public event Action<PointerEvent>? OnDragBegin;
    public event Action<PointerEvent>? OnDrag;
    public event Action<PointerEvent>? OnDragEnd;

    public bool IsDraggingHose { get; set; }
    public Vector3 CurrentHosePosition { get; set; }

    public void ChangeInputState(bool canSend) => inputManager.ChangeInputState(canSend);

    public void Dispose()
    {
        inputManager.OnDragBegin -= Begin;
        inputManager.OnDragged -= Drag;
        inputManager.OnDragEnd -= End;
        inputManager.OnPointerSetUp -= Release;
        inputManager.OnPointerSetDown -= Press;
        if (inputManager.Exists())
            inputManager.Owner.Destroy();
    }

    private void Begin(PointerEvent pointer) => OnDragBegin?.Invoke(pointer);

    private void Drag(PointerEvent pointer) => OnDrag?.Invoke(pointer);

    private void End(PointerEvent pointer) => OnDragEnd?.Invoke(pointer);

    private void Release(PointerEvent pointer) => OnPointerUp?.Invoke(pointer);

    private void Press(PointerEvent pointer) => OnPointerDown?.Invoke(pointer);
}
