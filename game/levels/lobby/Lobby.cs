using Kvor.Services;
using Quellan.Data;

/// <summary>The workshop between the levels. The plumber of today waits there, with his pet.</summary>
public sealed class Lobby : Component
{
    [Service] private IPlayerDataService player;

    [Authored]
    private Transform characterRoot;

    private readonly CharacterStateExecutor stateExecutor = new();
    private PlumberSkinType lastSkinUsed;
    private Character? character;

    /// <param name="plumber">"None" is whoever the player has chosen.</param>
    public void Initialize(PlumberSkinType plumber)
    {
        if (plumber == PlumberSkinType.None)
            plumber = player.Skins.PlumberSkin;
        if (plumber != lastSkinUsed || !character.Exists())
        {
            Deinitialize();
            character = DataHub.Instance.Characters.GetCharacterTemplateByType(plumber)?.Copy(characterRoot);
            lastSkinUsed = plumber;
        }
        if (character?.LobbyData is { } waiting)
            stateExecutor.Execute(waiting.info, character, 2, null, CharactersState.None);
    }

    public void Deinitialize()
    {
        character.OrNone()?.Owner.Destroy();
        character = null;
    }

    public void UpdateTheme(ThemeType type)
    {
        var themed = new List<ThemeInfluencedObject>();
        GetBelow(themed);
        foreach (var one in themed)
            one.UpdateTheme(type);
    }
}
