using Kvor.Services;
using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

/// <summary>The bathroom: somebody waits for her shower, and gets whatever the plumber has plugged in.</summary>
public sealed class PlumberLevelController(SegmentStage stage) : RoomLevelController(stage)
{
    private const float BubblesDelay = 1;

    private Character? girlCharacter;
    private ClientSkin? skin;

    public override void CreateCharacters(CharacterPlace plumberSpawnPoint, CharacterPlace girlSpawnPoint)
    {
        SpawnPlumber(plumberSpawnPoint);
        SpawnClient(RoleInLevel.Girl, SpeciallRoomSkinType.Brunette, girlSpawnPoint);
        girlCharacter = CharacterSpawner.CharacterInfos.Find(static info => info.role == RoleInLevel.Girl).character;
        skin = girlCharacter is null ? null : new ClientSkin(girlCharacter);
        skin?.Wash();
        Open();
    }

    public override void StartLevel() => ShowEffect(LiquidType.None, LevelSegment.GirlTransform);

    public override void SuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace)
    {
        if (LevelSegment.GetBelow<FoamController>() is { } foam)
            Tween.After(BubblesDelay, () => foam.IsShowerActivated = true).EndsWith(foam);
        Sounds.Play("plumber_happy02");
        PlayBothAnimation(CharactersState.SuccessfulFinish);
        SegmentCharactersState.Hush(RoleInLevel.Plumber);
        Cue(RoomProps.Success);
    }

    public override void UnsuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace)
    {
        Cue($"{liquidType}");
        if (liquidType != LiquidType.None)
        {
            ShowerResultAfterComplete(liquidType, characterPlace);
            return;
        }
        PlayBothAnimation(CharactersState.UnsuccessfullFinish);
        MarkWhenItFalls(liquidType, characterPlace);
    }

    private void PlayBothAnimation(CharactersState state)
    {
        SetState(state);
        Sounds.Play("shower", () =>
        {
            // A quick player is in the next room by then.
            if (LevelSegment.Exists())
                Sounds.Play("foam");
        });
    }

    private void ShowerResultAfterComplete(LiquidType liquid, CharacterPlace place)
    {
        StopEffects(0);
        if (liquid == LiquidType.Fire)
            React(CharactersState.FireOnFinish);
        else
            DoDelay(FallTime, () => React(StateFor(liquid)));

        void React(CharactersState state)
        {
            PlayBothAnimation(state);
            ShowEffect(liquid, place.spawnPoint);
            if (liquid == LiquidType.Acid)
                Melt(place);
            else if (liquid == LiquidType.Waste)
                Soil();
        }
    }

    private static CharactersState StateFor(LiquidType liquid) =>
        liquid switch
        {
            LiquidType.Acid => CharactersState.AcidOnFinish,
            LiquidType.Waste => CharactersState.Disgust,
            _ => CharactersState.FireOnFinish,
        };

    private void Melt(CharacterPlace place)
    {
        if (DataHub.Instance.Characters.GetGooTemplate() is { } goo)
            CharacterSpawner.SpawnCharacter(RoleInLevel.Goo, goo, place);
    }

    private void Soil()
    {
        skin?.Soil();
        girlCharacter?.GetBelow<ExplosionInfluencedObject>()?.SwitchObjects();
    }
}
