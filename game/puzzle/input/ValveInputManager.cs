using Kvor.Services;
using Utils;

namespace Quellan.Pipes;

/// <summary>Turns the valve that is tapped, or around which the pointer sweeps. It listens from its creation until <see cref="Deinitialize"/>.</summary>
public sealed class ValveInputManager
{
    /// <summary>In pixels of the virtual screen.</summary>
    private const float MinSwipeDistance = 300;

    private readonly RayCastProvider hitTestProvider = new(100);
    private readonly IInputService input;

    private ISwiped? swiped;
    private Vector2? soughtAt;

    public ValveInputManager(IInputService input)
    {
        this.input = input;
        input.OnPointerDown += Input_OnPointerDown;
        input.OnDrag += Input_OnDrag;
    }

    public void Deinitialize()
    {
        input.OnPointerDown -= Input_OnPointerDown;
        input.OnDrag -= Input_OnDrag;
    }

    private void Input_OnPointerDown(PointerEvent pointer)
    {
        soughtAt = null;
        hitTestProvider.FindUnder<ISwiped>(pointer.Position, LayerManager.ValveMovementLayer)?.OnFingerTouch();
    }

    /// <summary>Again and again, while the finger is far enough: the valve takes no notice until its turn is over.</summary>
    private void Input_OnDrag(PointerEvent pointer)
    {
        var press = pointer.PressPosition;
        // A press begins in one place: looking once is enough, and most drags are those of hoses.
        if (soughtAt != press)
            (swiped, soughtAt) = (hitTestProvider.FindFlatUnder<ISwiped>(press, LayerManager.DefaultLayer), press);
        if (swiped is not Component valve || !valve.Exists())
            return;
        var fromValve = press - GameManager.Instance!.GameCamera.WorldToScreen(valve.Transform.Position).Flat;
        var swipe = pointer.Position - press;
        if (Vector2.Distance(fromValve, swipe) >= MinSwipeDistance)
            swiped.OnDragTouch(Vector3.Cross(fromValve.WithZ(0), swipe.WithZ(0)));
    }
}
