/// <summary>The parts of a face that show feelings.</summary>
public enum CharacterEmotionObjectType
{
    None = 0,
    Eyes = 1,
    Mouth = 2,
    Brows = 3,
}
