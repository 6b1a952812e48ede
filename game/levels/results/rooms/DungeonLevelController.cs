using Kvor.Services;
using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

/// <summary>A robber among carts that fill with gold. He loves each of them, and bathes in the last one.</summary>
public sealed class DungeonLevelController(SegmentStage stage) : RoomLevelController(stage)
{
    public override void CreateCharacters(CharacterPlace plumberSpawnPoint, CharacterPlace girlSpawnPoint)
    {
        SpawnClient(RoleInLevel.Thief, DataHub.Instance.Characters.GetCharacterTemplateByType(PlumberSkinType.Robber), plumberSpawnPoint);
        Open();
    }

    public override void StartLevel()
    {
        base.StartLevel();
        LevelSegment.IsPlumberFail = false;
    }

    public void SeeCart() => React("Cart", EmotionType.Wonder1);

    /// <summary>He cheers for a moment. When the next cart stands empty he waits again.</summary>
    public void CountCoins()
    {
        SegmentCharactersState.Startle(RoleInLevel.Thief, CharactersState.SuccessfulFinish);
        React("Fills", EmotionType.Happy2);
    }

    /// <summary>It will leave him in a moment.</summary>
    public void HugCart(bool isFirst) => React(isFirst ? "Full" : "FullAgain", EmotionType.Happy3);

    public override void SuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace)
    {
        LevelSegment.IsPlumberFail = true;
        SetState(CharactersState.SuccessfulFinish);
        CueSuccess(liquidType);
    }

    public override void UnsuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace) => SetState(CharactersState.UnsuccessfullFinish);

    private void React(string cue, EmotionType face)
    {
        Cue(cue);
        foreach (var info in CharacterSpawner.CharacterInfos)
            info.character.OrNone()?.SetCharacterEmotion(face);
    }
}
