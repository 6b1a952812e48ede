using Kvor.Services;
using Quellan.Data;

/// <summary>The workshop between the levels. The plumber of today waits there, with his pet.</summary>
public sealed class Lobby : Component
{
    [Service] private IPlayerDataService player;
    [Service] private ISoundsService sounds;

    [Authored]
    private Transform characterRoot;

    private CharacterStateExecutor stateExecutor = null!;
    private PlumberSkinType lastSkinUsed;
    private Character? character;
    private PetController? petController;

    /// <param name="plumber">"None" is whoever the player has chosen.</param>
    public void Initialize(PlumberSkinType plumber)
    {
        if (player.Skins.Pet == PetType.None)
            petController?.Dispose();
        else if (petController?.UpdateSkin(firstTime: false) == true)
            petController.PlayInitAnimation();
        if (plumber == PlumberSkinType.None)
            plumber = player.Skins.PlumberSkin;
        if (plumber != lastSkinUsed || !character.Exists())
        {
            Deinitialize();
            character = DataHub.Instance.Characters.GetCharacterTemplateByType(plumber)?.Copy(characterRoot);
            lastSkinUsed = plumber;
            petController = new PetController(characterRoot, PetsData.PetPlace.Lobby, player);
        }
        if (player.Skins.Pet != PetType.None && player.IsFirstPetAppiaringInLobby)
        {
            sounds.Play("pet_icon_respawn");
            petController?.PlayInitAnimation();
            player.IsFirstPetAppiaringInLobby = false;
        }
        if (character?.LobbyData is { } waiting)
            stateExecutor.Execute(waiting.info, character, 2, null, CharactersState.None);
    }

    public void Deinitialize()
    {
        character.OrNone()?.Owner.Destroy();
        character = null;
        petController?.Dispose();
    }

    protected override void Created() => stateExecutor = new CharacterStateExecutor(sounds);

    public void UpdateTheme(ThemeType type)
    {
        var themed = new List<ThemeInfluencedObject>();
        GetBelow(themed);
        foreach (var one in themed)
            one.UpdateTheme(type);
    }
}
