/// <summary>Brings the people of a segment in, and knows who plays whom.</summary>
public sealed class CharacterSpawner
{
    /// <summary>In the order in which they came.</summary>
    public List<CharacterInfo> CharacterInfos { get; } = [];

    public void SpawnCharacter(RoleInLevel roleInLevel, SceneObject characterObject, CharacterPlace characterPlace)
    {
        var made = characterObject.Copy(characterPlace.spawnPoint);
        if (roleInLevel == RoleInLevel.Goo)
            AttachGoo(made);
        var character = made.Get<Character>();
        character?.SetSide(characterPlace.lookSide);
        CharacterInfos.Add(new CharacterInfo(roleInLevel, character, made));
    }

    public void Dispose()
    {
        foreach (var info in CharacterInfos)
            info.sceneObject.Destroy();
        CharacterInfos.Clear();
    }

    private void AttachGoo(SceneObject goo) =>
        goo.Add<GooBehaviour>().SetCharacterUnderGoo(CharacterInfos.Find(static info => info.role == RoleInLevel.Girl).sceneObject);
}
