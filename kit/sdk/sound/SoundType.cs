namespace Modules.General;

/// <summary>Which of the player's switches governs a sound.</summary>
public enum SoundType
{
    Common = 0,
    Music = 1,
}
