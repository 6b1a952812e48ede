using Kvor.Services;
using Modules.General;
using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

/// <summary>What the scenes of all rooms share: who comes in and how, effects on people, and the room's own things.</summary>
public abstract class RoomLevelController(SegmentStage stage) : BaseLevelController(stage)
{
    private const float OpeningTime = 3;
    private const float StateTime = 2;

    /// <summary>Until whatever comes down has reached somebody.</summary>
    protected const float FallTime = 0.7f;

    protected Skins Skins => Player.Skins;

    private RoomProps? Props => LevelSegment.GetBelow<RoomProps>();

    public override void Dispose()
    {
        base.Dispose();
        ActiveEffect.OrNone()?.Destroy();
        ActiveEffect = null;
    }

    protected void SpawnPlumber(CharacterPlace place) => Spawn(RoleInLevel.Plumber, DataHub.Instance.Characters.GetCharacterTemplateByType(Skins.PlumberSkin), place);

    /// <param name="usual">Who it is where the segment asks for nobody else.</param>
    protected void SpawnClient(RoleInLevel role, SpeciallRoomSkinType usual, CharacterPlace place) =>
        SpawnClient(role, place.isSpecialInRoomCharacter ? null : DataHub.Instance.Characters.GetCharacterTemplateByType(usual), place);

    protected void SpawnClient(RoleInLevel role, Character? usual, CharacterPlace place) =>
        Spawn(role, place.isSpecialInRoomCharacter ? DataHub.Instance.Characters.GetCharacterTemplateByType(place.roomSpecialSkinType) : usual, place);

    protected void Spawn(RoleInLevel role, Character? template, CharacterPlace place)
    {
        if (template is not null)
            CharacterSpawner.SpawnCharacter(role, template.Owner, place);
    }

    /// <summary>They greet one another, or the plumber's new pet, and begin to wait.</summary>
    protected void Open()
    {
        Props?.Begin();
        bool isPetNew = Player.IsFirstPetAppiaringInGame && Skins.Pet != PetType.None;
        SegmentCharactersState.SetState(isPetNew ? CharactersState.StartLevelPet : CharactersState.LevelStart, OpeningTime, () => SetState(CharactersState.Idle));
    }

    public override void Please(bool isPleased)
    {
        SegmentCharactersState.Please(isPleased);
        if (isPleased)
            Cue("Served");
        else
            Props?.Begin();
    }

    protected void SetState(CharactersState state) => SegmentCharactersState.SetState(state, StateTime, null);

    /// <summary>Of several the last one.</summary>
    protected Transform? FindMarker(MeshMarker.MeshPart part)
    {
        var markers = new List<MeshMarker>();
        LevelSegment.GetBelow(markers);
        return markers.FindLast(marker => marker.myMeshPart == part)?.Transform;
    }

    /// <summary>The room's things play their part.</summary>
    protected void Cue(string what) => Props?.React(what);

    protected void CueSuccess(LiquidType liquid) => Props?.Succeed($"{liquid}");

    protected IAudioSourceWrapper? Play(StateSoundKeys sound) => Sounds.Play($"{sound}");

    /// <summary>Nothing where the room has no such place, or nobody has made the effect.</summary>
    protected SceneObject? CreateEffect(VFXEffectType effect, Transform? place) =>
        place is null ? null : Effects.LoadVFXEffect(effect)?.Copy(place);

    /// <summary>The room says where the thing stands that was chosen for this attempt, and which way it looks.</summary>
    protected SceneObject? PutInPlace(SceneObject? template)
    {
        if (template is null || LevelSegment.GetBelow<SpeciallLevelFlipItem>() is not { } place)
            return null;
        var thing = template.Copy(place.Transform);
        thing.Transform.LocalScale = new Vector3(place.IsFlipped ? -1 : 1, 1, 1);
        return thing;
    }

    /// <summary>Something has blown up, and all that was near looks like it.</summary>
    protected void SwitchAfterExplosion()
    {
        var things = new List<ExplosionInfluencedObject>();
        LevelSegment.GetBelow(things);
        foreach (var thing in things)
            thing.SwitchObjects();
    }

    protected void MarkWhenItFalls(LiquidType liquid, CharacterPlace place) => DoDelay(FallTime, () => Mark(liquid, place.spawnPoint));

    /// <summary>What a liquid leaves on anybody, always the same: the player learns it once. It is gone when the person is.</summary>
    protected void Mark(LiquidType liquid, Transform place)
    {
        // What hits the plumber is told only when the segment is over.
        if (liquid == LiquidType.None && LevelSegment is LevelSegment { FinalLiquid: var arrived })
            liquid = arrived;
        Assets.Load<SceneObject>($"Prefabs/Rooms/Marks/{(liquid == LiquidType.None ? LiquidType.Water : liquid)}")?.Copy(place);
    }

    /// <summary>What a liquid does to somebody. Where there is no such effect, the scene plays without it.</summary>
    protected void ShowEffect(LiquidType liquid, Transform place)
    {
        ActiveEffect.OrNone()?.Destroy();
        ActiveEffect = Effects.LoadFinalCharacterEffect(liquid)?.Copy(place);
    }
}
