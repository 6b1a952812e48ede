/// <summary>Where somebody stands in a segment, and who.</summary>
public struct CharacterPlace
{
    [Authored] public Transform spawnPoint;
    [Authored] public SpawnSide lookSide;

    /// <summary>The client looks as <see cref="roomSpecialSkinType"/> says instead of as the room would have it.</summary>
    [Authored] public bool isSpecialInRoomCharacter;

    [Authored] public SpeciallRoomSkinType roomSpecialSkinType;
}
