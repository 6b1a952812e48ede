namespace Quellan.Pipes;

/// <summary>Pulls the pin that is tapped.</summary>
public sealed class PinInputManager
{
    public void Deinitialize() { }
}
