using Kvor.Services;
using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

/// <summary>No room and no client: the plumber alone learns what his work was good for.</summary>
public sealed class RoomlessLevelController(SegmentStage stage) : RoomLevelController(stage)
{
    private readonly List<string> connectSoundsMale = ["plumber_happy01", "plumber_happy02"];
    private readonly List<string> connectSoundsFemale = ["win_client_female_1", "win_client_female_2", "win_client_female_3"];

    public override void CreateCharacters(CharacterPlace plumberSpawnPoint, CharacterPlace girlSpawnPoint)
    {
        SpawnPlumber(plumberSpawnPoint);
        Open();
    }

    public override void StartLevel() { }

    public override void SuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace) =>
        DoDelay(
            DataHub.Instance.Levels.SegmentResultDelay,
            () =>
            {
                SetState(CharactersState.SuccessfulFinish);
                if (GetRandomSound(Skins.IsCurrentSkinFemale() ? connectSoundsFemale : connectSoundsMale) is { } voice)
                    Sounds.Play(voice);
                Cue(RoomProps.Success);
            }
        );

    public override void UnsuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace) =>
        DoDelay(
            DataHub.Instance.Levels.SegmentResultDelay,
            () =>
            {
                SetState(CharactersState.FireOnFinish);
                Cue($"{liquidType}");
                Mark(liquidType, LevelSegment.PlumberTransform);
            }
        );
}
