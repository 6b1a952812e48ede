using Kvor.Services;
using Utils;

namespace Quellan.Pipes;

/// <summary>Pulls the pin that is tapped. It listens from its creation until <see cref="Deinitialize"/>.</summary>
public sealed class PinInputManager
{
    private readonly RayCastProvider hitTestProvider = new(100);
    private readonly IInputService input;

    public PinInputManager(IInputService input)
    {
        this.input = input;
        input.OnPointerDown += Input_OnPointerDown;
    }

    public void Deinitialize() => input.OnPointerDown -= Input_OnPointerDown;

    private void Input_OnPointerDown(PointerEvent pointer) =>
        hitTestProvider.FindUnder<ITapped>(pointer.Position, LayerManager.PinMovementLayer)?.OnFingerTouch();
}
