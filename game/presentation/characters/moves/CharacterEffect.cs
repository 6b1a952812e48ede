/// <summary>An effect that a figure carries with it.</summary>
public sealed class CharacterEffect
{
    public CharacterEffectType type;
    public ParticleEffect? particle;

    /// <summary>In seconds.</summary>
    public float duration = 1;
}

public enum CharacterEffectType
{
    None = 0,
    Exit = 1,
}
