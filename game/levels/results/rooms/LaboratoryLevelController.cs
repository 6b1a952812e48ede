using Kvor.Services;
using Modules.General;
using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

/// <summary>The laboratory: a scientist has built a machine, and nobody knows which one it will be today.</summary>
public sealed class LaboratoryLevelController(SegmentStage stage) : RoomLevelController(stage)
{
    private static readonly int isActive = Animator.Parameter("IsActive");

    private SceneObject? teslaModel;
    private Animator? animatorConverter;
    private Transform? converterVfxMarker;
    private Transform? teslaConverterExplosion;
    private SceneObject? vfx;

    public override void CreateCharacters(CharacterPlace plumberSpawnPoint, CharacterPlace girlSpawnPoint)
    {
        SpawnPlumber(plumberSpawnPoint);
        SpawnClient(RoleInLevel.GirlRefueling, SpeciallRoomSkinType.Scientist, girlSpawnPoint);
        Open();
        teslaModel = PutInPlace(LevelSegment.GetBelow<ListTemplatesContainer>()?.Templates.RandomObject());
        animatorConverter = teslaModel?.Get<Animator>();
        converterVfxMarker = FindMarker(MeshMarker.MeshPart.TeslaConverter);
        teslaConverterExplosion = FindMarker(MeshMarker.MeshPart.TeslaConverterExplosion);
    }

    public override void SuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace)
    {
        SetState(CharactersState.SuccessfulFinish);
        animatorConverter?.SetBool(isActive, true);
        vfx = CreateEffect(VFXEffectType.Lightning_Tesla, converterVfxMarker);
        CueSuccess(liquidType);
    }

    public override void UnsuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace)
    {
        SetState(CharactersState.UnsuccessfullFinish);
        SwitchAfterExplosion();
        animatorConverter?.SetBool(isActive, false);
        Play(StateSoundKeys.girl_auto_refueling_explosion);
        Play(StateSoundKeys.plumber_cry01);
        vfx = CreateEffect(VFXEffectType.Finish_Flame_TeslaConverter, teslaConverterExplosion);
        Cue($"{liquidType}");
        if (liquidType == LiquidType.None)
            MarkWhenItFalls(liquidType, characterPlace);
    }

    public override void Dispose()
    {
        base.Dispose();
        vfx.OrNone()?.Destroy();
        // The next attempt builds another machine in the same place.
        teslaModel.OrNone()?.Destroy();
        (vfx, teslaModel) = (null, null);
    }
}
