namespace Quellan.Pipes;

/// <summary>Gives the hose under the pointer to the player's hand. It listens from its creation until <see cref="Deinitialize"/>.</summary>
public sealed class HoseInputManager
{
    public void Deinitialize() { }
}
