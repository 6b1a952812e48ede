using Kvor.Services;
using Modules.General;
using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

/// <summary>The bank: money is to rain on a robber while the guard sleeps. He wakes in any case.</summary>
public sealed class ThiefLevelController(SegmentStage stage) : RoomLevelController(stage)
{
    private Character? security;
    private ParticleEffect? securityDreams;
    private SceneObject? sleepBubble;

    /// <summary>First he snores, then there is an alarm, or coins.</summary>
    private IAudioSourceWrapper? sleepSound;

    public override void CreateCharacters(CharacterPlace plumberSpawnPoint, CharacterPlace girlSpawnPoint)
    {
        var characters = DataHub.Instance.Characters;
        Spawn(RoleInLevel.Security, characters.GetCharacterTemplateByType(PlumberSkinType.Security), plumberSpawnPoint);
        SpawnClient(RoleInLevel.Thief, characters.GetCharacterTemplateByType(PlumberSkinType.Robber), girlSpawnPoint);
        security = CharacterSpawner.CharacterInfos.Find(static info => info.role == RoleInLevel.Security).character;
        security?.SetCharacterEmotion(EmotionType.Sleep);
        security?.SetCharacterAnim(AnimTrigger.Security_Idle_Sleeping);
        securityDreams = security?.GetBelow<ParticleEffect>();
        securityDreams?.Play();
        sleepSound = Play(StateSoundKeys.security_idle_01);
        sleepBubble = FindMarker(MeshMarker.MeshPart.DreamsBubble)?.Owner;
        Open();
    }

    public override void StartLevel()
    {
        base.StartLevel();
        LevelSegment.IsPlumberFail = false;
    }

    public override void SuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace)
    {
        security?.SetCharacterAnim(AnimTrigger.Security_Lose_Panic);
        WakeUp();
        SetState(CharactersState.SuccessfulFinish);
        sleepSound = Play(StateSoundKeys.coins_money_spread_on);
        CueSuccess(liquidType);
        MarkWhenItFalls(liquidType, characterPlace);
    }

    public override void UnsuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace)
    {
        WakeUp();
        SetState(CharactersState.UnsuccessfullFinish);
        sleepSound = Play(StateSoundKeys.security_alarm_lose);
        Cue($"{liquidType}");
        MarkWhenItFalls(liquidType, characterPlace);
    }

    public override void Dispose()
    {
        base.Dispose();
        Sounds.Stop(sleepSound);
        sleepSound = null;
        // In the next attempt he dreams again.
        if (sleepBubble.Exists())
            sleepBubble.IsActive = true;
    }

    private void WakeUp()
    {
        securityDreams?.Stop();
        // A bubble on his nose does not outlive his sleep.
        securityDreams?.Clear();
        if (sleepBubble.Exists())
            sleepBubble.IsActive = false;
        security?.SetCharacterEmotion(EmotionType.Fear3);
        Sounds.Stop(sleepSound);
    }
}
