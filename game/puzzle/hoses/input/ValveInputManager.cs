namespace Quellan.Pipes;

/// <summary>Turns the valve that is tapped, or around which the pointer sweeps.</summary>
public sealed class ValveInputManager
{
    public void Deinitialize() { }
}
