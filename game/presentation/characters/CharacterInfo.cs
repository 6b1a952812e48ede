/// <summary>Somebody on stage.</summary>
public readonly struct CharacterInfo(RoleInLevel role, Character? character, SceneObject sceneObject)
{
    public readonly RoleInLevel role = role;
    public readonly Character? character = character;
    public readonly SceneObject sceneObject = sceneObject;
}
