/// <summary>What somebody does while he stands in the lobby.</summary>
public sealed class CharacterLobbyData : Asset
{
    [Authored] public CharacterAnimationData.StateData info;
}
