using Kvor.Services;
using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

/// <summary>The kitchen: a pan burns, and an old lady hopes for water. What happens depends only on what comes.</summary>
public sealed class FireLevelController(SegmentStage stage) : RoomLevelController(stage)
{
    private const float SoundDelay = 0.5f;
    private const float EffectDelay = 0.1f;

    private ParticleEffect? panFlame;
    private Transform? vfxMarker;
    private SceneObject? burningGrandmaEffet;

    public override void CreateCharacters(CharacterPlace plumberSpawnPoint, CharacterPlace girlSpawnPoint)
    {
        SpawnPlumber(plumberSpawnPoint);
        SpawnClient(RoleInLevel.OldWoman, SpeciallRoomSkinType.OldWoman, girlSpawnPoint);
        vfxMarker = FindMarker(MeshMarker.MeshPart.Kitchen_Stove);
        panFlame = LevelSegment.GetBelow<FinalVfxMarker>()?.GetBelow<ParticleEffect>();
        // A restart lights it again.
        panFlame?.Play();
        Open();
    }

    public override void Please(bool isPleased)
    {
        base.Please(isPleased);
        if (isPleased)
        {
            panFlame?.Stop();
            ActiveEffect = CreateEffect(VFXEffectType.Finish_Smoke_Kitchen, vfxMarker);
            return;
        }
        StopEffects(0);
        panFlame?.Play();
    }

    public override void SuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace)
    {
        panFlame?.Stop();
        ShowerResultAfterComplete(liquidType);
    }

    public override void UnsuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace) => ShowerResultAfterComplete(liquidType);

    public override void Dispose()
    {
        base.Dispose();
        burningGrandmaEffet.OrNone()?.Destroy();
        burningGrandmaEffet = null;
    }

    private void ShowerResultAfterComplete(LiquidType liquid)
    {
        var (effect, state, burns) = ReactionTo(liquid);
        StopEffects(0);
        Cue($"{liquid}");
        DoDelay(SoundDelay, () => Sounds.Play("shower"));
        if (state != CharactersState.None)
            SetState(state);
        DoDelay(
            EffectDelay,
            () =>
            {
                ActiveEffect = CreateEffect(effect, vfxMarker);
                if (burns)
                    Burn();
            }
        );
    }

    private static (VFXEffectType Effect, CharactersState State, bool Burns) ReactionTo(LiquidType liquid) =>
        liquid switch
        {
            LiquidType.Water or LiquidType.Foam => (VFXEffectType.Finish_Smoke_Kitchen, CharactersState.SuccessfulFinish, false),
            LiquidType.Acid => (VFXEffectType.Finish_Flame_Kitchen, CharactersState.AcidOnFinish, true),
            LiquidType.Fire or LiquidType.Petrol => (VFXEffectType.Finish_Flame_Kitchen, CharactersState.FireOnFinish, true),
            LiquidType.Waste => (VFXEffectType.Finish_Flame_Kitchen, CharactersState.UnsuccessfullFinish, true),
            _ => (VFXEffectType.None, CharactersState.None, false),
        };

    private void Burn()
    {
        var lady = CharacterSpawner.CharacterInfos.Find(static info => info.role == RoleInLevel.OldWoman).sceneObject;
        if (lady.Exists())
            burningGrandmaEffet = Effects.LoadFinalCharacterEffect(LiquidType.Fire)?.Copy(lady.Transform);
    }
}
