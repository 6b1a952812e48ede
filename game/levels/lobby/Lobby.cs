using Kvor.Services;
using Quellan.Data;

namespace Quellan.Game;

/// <summary>The workshop between the levels. The plumber of today waits there, with his pet; both look at the pointer while it moves.</summary>
public sealed class Lobby : Component
{
    /// <summary>Seconds after which a pointer that rests is forgotten.</summary>
    private const float LooksFor = 1.5f;

    /// <summary>He is seen only when the screen before has left.</summary>
    private const float JoyAfter = 0.6f;
    private const float JoyLasts = 1.7f;

    [Service] private IPlayerDataService player;
    [Service] private ISoundsService sounds;
    [Service] private IInputService input;

    [Authored] private Transform characterRoot;

    private CharacterStateExecutor stateExecutor = null!;
    private PlumberSkinType lastSkinUsed;
    private Character? character;
    private PetController? petController;
    private readonly List<SightController> sights = [];
    private Vector2 pointer;
    private float pointerRests = LooksFor;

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
        Greet();
    }

    /// <summary>The player has got something since he was here.</summary>
    public void Rejoice() => character?.Run(JumpForJoy());

    public void Deinitialize()
    {
        character.OrNone()?.Owner.Destroy();
        character = null;
        petController?.Dispose();
    }

    protected override void Created() => stateExecutor = new CharacterStateExecutor(sounds);

    protected override void Enabled()
    {
        input.OnPointerDown += Input_OnPointerDown;
        input.ChangeInputState(true);
    }

    protected override void Disabled() => input.OnPointerDown -= Input_OnPointerDown;

    protected override void Update()
    {
        bool wasWatched = pointerRests < LooksFor;
        pointerRests = Pointer.Position == pointer ? pointerRests + Time.UnscaledFrame : 0;
        pointer = Pointer.Position;
        if (!wasWatched && pointerRests > 0)
            return;
        characterRoot.GetBelow(sights);
        foreach (var sight in sights)
            if (pointerRests < LooksFor)
                sight.ApplyTouch(pointer);
            else
                sight.ResetPupilsRotation();
    }

    public void UpdateTheme(ThemeType type)
    {
        var themed = new List<ThemeInfluencedObject>();
        GetBelow(themed);
        foreach (var one in themed)
            one.UpdateTheme(type);
    }

    /// <summary>Touched, he is as glad as about a won level.</summary>
    private void Input_OnPointerDown(PointerEvent pointer)
    {
        if (!character.Exists() || !character.IsTouched(pointer) || character.StatesAnimData is not { } states)
            return;
        stateExecutor.Execute(states.GetDataByState(CharactersState.SuccessfulFinish), character, JoyLasts, Greet, CharactersState.None);
        petController?.Cheer();
    }

    private void Greet()
    {
        if (character?.LobbyData is { } waiting)
            stateExecutor.Execute(waiting.info, character, 2, null, CharactersState.None);
    }

    private IEnumerator<Wait> JumpForJoy()
    {
        yield return Wait.Seconds(JoyAfter);
        character!.SetCharacterAnim(AnimTrigger.Plumber_GoodReaction_LvlCompleted);
        character.SetCharacterEmotion(EmotionType.Happy3);
        petController?.Cheer();
        yield return Wait.Seconds(JoyLasts);
        Greet();
    }
}
