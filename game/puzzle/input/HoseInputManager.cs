using Kvor.Services;
using Utils;

namespace Quellan.Pipes;

/// <summary>Gives the hose under the pointer to the player's hand. It listens from its creation until <see cref="Deinitialize"/>.</summary>
public sealed class HoseInputManager
{
    /// <summary>A hand that leaves the picture takes no plug with it: so many pixels from the edge it stays behind.</summary>
    private const float Margin = 50;

    private readonly RayCastProvider hitTestProvider = new(100);
    private readonly IInputService input;

    private HoseMovementHandler? currentHoseHandler;

    public HoseInputManager(IInputService input)
    {
        this.input = input;
        input.OnPointerDown += Input_OnPointerDown;
        input.OnPointerUp += Input_OnPointerUp;
        input.OnDrag += Input_OnDrag;
    }

    public event Action? OnHoseTaken;

    /// <summary>The player has let go of a hose, whether he had moved it or only clicked on it.</summary>
    public event Action? OnHoseDropped;

    private static Camera GameCamera => GameManager.Instance!.GameCamera;

    public void Deinitialize()
    {
        input.OnPointerDown -= Input_OnPointerDown;
        input.OnPointerUp -= Input_OnPointerUp;
        input.OnDrag -= Input_OnDrag;
        input.IsDraggingHose = false;
    }

    /// <summary>The place in the world under a pixel, as far away as a thing is.</summary>
    public Vector3 WorldTouchPositionOnObject(Vector2 screenPosition, SceneObject obj) => GameCamera.ScreenToWorld(screenPosition.WithZ(DistanceToObject(obj)));

    /// <summary>From the camera, straight into the picture.</summary>
    public float DistanceToObject(SceneObject obj) => obj.Transform.Position.Z - GameCamera.Transform.Position.Z;

    private void Input_OnPointerDown(PointerEvent pointer)
    {
        var hose = hitTestProvider.FindUnder<HoseMovementHandler>(
            pointer.Position,
            LayerManager.HoseMovementLayer,
            static hose => !hose.IsMaskedForInteraction
        );
        if (hose is null)
            return;
        OnHoseTaken.Raise();
        currentHoseHandler = hose;
        hose.OnFingerTouch(PlaceOf(pointer, hose));
    }

    private void Input_OnDrag(PointerEvent pointer)
    {
        if (!currentHoseHandler.Exists())
            return;
        currentHoseHandler.OnFingerDrag(PlaceOf(pointer, currentHoseHandler));
        input.CurrentHosePosition = currentHoseHandler.Transform.Position with { Z = 0 };
        input.IsDraggingHose = true;
    }

    private void Input_OnPointerUp(PointerEvent pointer)
    {
        if (currentHoseHandler.Exists())
            currentHoseHandler.OnFingerTouchEnd();
        if (currentHoseHandler is not null)
            OnHoseDropped.Raise();
        input.IsDraggingHose = false;
        currentHoseHandler = null;
    }

    private Vector2 PlaceOf(PointerEvent pointer, HoseMovementHandler hose)
    {
        var margin = new Vector2(Margin);
        var place = Vector2.Clamp(pointer.Position, margin, Screen.Size - margin);
        return WorldTouchPositionOnObject(place, hose.Owner).Flat;
    }
}
