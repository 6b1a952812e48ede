using Kvor.Services;
using Quellan.Data;
using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

/// <summary>The farm: a pig in a trough waits for what pigs like.</summary>
public sealed class PigLevelController(SegmentStage stage, CharacterPlace pigSpawner) : RoomLevelController(stage)
{
    private Transform? finalHose;

    public override void CreateCharacters(CharacterPlace plumberSpawnPoint, CharacterPlace girlSpawnPoint)
    {
        SpawnPlumber(plumberSpawnPoint);
        SpawnClient(RoleInLevel.Farmer, SpeciallRoomSkinType.Farmer, girlSpawnPoint);
        Spawn(RoleInLevel.Pig, DataHub.Instance.Characters.GetCharacterTemplateByType(SpeciallRoomSkinType.Pig), pigSpawner);
        finalHose = FindMarker(MeshMarker.MeshPart.PigFarmHose);
        Open();
    }

    public override void StartLevel() { }

    public override void SuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace)
    {
        SetState(CharactersState.SuccessfulFinish);
        Pour(liquidType);
        CueSuccess(liquidType);
        MarkWhenItFalls(liquidType, pigSpawner);
    }

    public override void UnsuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace)
    {
        SetState(CharactersState.UnsuccessfullFinish);
        Pour(liquidType);
        Cue($"{liquidType}");
        MarkWhenItFalls(liquidType, liquidType == LiquidType.None ? characterPlace : pigSpawner);
    }

    /// <summary>Out of the hose over the trough. Nothing comes there when the plumber got it.</summary>
    private void Pour(LiquidType liquid)
    {
        if (finalHose is null || Effects.LoadWaterEffect(liquid, ConnectorEffectType.Hose)?.Copy(finalHose) is not { } water)
            return;
        // It ends with the scene: the next attempt begins with a dry hose.
        ActiveEffect = water;
        var sources = new List<LiquidSource>();
        water.GetBelow(sources);
        foreach (var source in sources)
            source.Play();
        water.GetBelow<ParticleEffect>()?.Play();
    }
}
