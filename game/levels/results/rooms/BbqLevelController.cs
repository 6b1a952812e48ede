using Kvor.Services;
using static Quellan.Pipes.BaseConnector;

/// <summary>The garden: a cook, a cold barbecue, and a hen on it who would like a tan.</summary>
public sealed class BbqLevelController(SegmentStage stage) : RoomLevelController(stage)
{
    private const float SoundDelay = 0.3f;
    private const float EffectDelay = 0.2f;

    private Transform? bbqMarker;

    public override void CreateCharacters(CharacterPlace plumberSpawnPoint, CharacterPlace girlSpawnPoint)
    {
        SpawnPlumber(plumberSpawnPoint);
        SpawnClient(RoleInLevel.Chef, SpeciallRoomSkinType.Cheff, girlSpawnPoint);
        bbqMarker = FindMarker(MeshMarker.MeshPart.BBQ);
        Open();
    }

    public override void SuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace)
    {
        ShowerResultAfterComplete(liquidType);
        CueSuccess(liquidType);
        SetState(CharactersState.SuccessfulFinish);
    }

    public override void UnsuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace)
    {
        ShowerResultAfterComplete(liquidType);
        Cue($"{liquidType}");
        SetState(CharactersState.UnsuccessfullFinish);
        if (liquidType == LiquidType.None)
            MarkWhenItFalls(liquidType, characterPlace);
    }

    private void ShowerResultAfterComplete(LiquidType liquid)
    {
        StopEffects(0);
        DoDelay(SoundDelay, () => Sounds.Play("shower"));
        DoDelay(EffectDelay, () => ActiveEffect = CreateEffect(EffectOf(liquid), bbqMarker));
    }

    private static VFXEffectType EffectOf(LiquidType liquid) =>
        liquid switch
        {
            LiquidType.Water => VFXEffectType.Finish_Water_BBQ,
            LiquidType.Acid => VFXEffectType.Finish_Acid_BBQ,
            LiquidType.Fire or LiquidType.Petrol => VFXEffectType.Finish_Flame_BBQ,
            LiquidType.Foam => VFXEffectType.Finish_Foam_BBQ,
            LiquidType.Waste => VFXEffectType.Finish_Waste_BBQ,
            _ => VFXEffectType.None,
        };
}
