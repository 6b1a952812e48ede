using Kvor.Services;
using Modules.General;
using static Quellan.Pipes.BaseConnector;

/// <summary>The petrol station: a thirsty car, and a driver who has had enough of waiting.</summary>
public sealed class GasLevelController(SegmentStage stage) : RoomLevelController(stage)
{
    private SceneObject? carModel;
    private Transform? carVfxMarker;
    private SceneObject? fireVFX;
    private ClientSkin? skin;
    private bool isCadillac;

    /// <summary>A car has moods of its own.</summary>
    private RoomProps? Car => carModel.OrNone()?.Get<RoomProps>();

    public override void CreateCharacters(CharacterPlace plumberSpawnPoint, CharacterPlace girlSpawnPoint)
    {
        SpawnPlumber(plumberSpawnPoint);
        SpawnClient(RoleInLevel.GirlRefueling, SpeciallRoomSkinType.Retro, girlSpawnPoint);
        Open();
        SpawnCar();
        carVfxMarker = FindMarker(MeshMarker.MeshPart.Car_Gasoline);
        var girlCharacter = CharacterSpawner.CharacterInfos.Find(static info => info.role == RoleInLevel.GirlRefueling).character;
        skin = girlCharacter is null ? null : new ClientSkin(girlCharacter);
        skin?.Wash();
    }

    public override void SuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace)
    {
        SetState(CharactersState.SuccessfulFinish);
        CueSuccess(liquidType);
        Car?.Succeed($"{liquidType}");
        ActiveEffect = CreateEffect(isCadillac ? VFXEffectType.Finish_Gasoline_Car_Cadillac : VFXEffectType.Finish_Gasoline_Car, carVfxMarker);
    }

    public override void UnsuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace)
    {
        SetState(CharactersState.UnsuccessfullFinish);
        Cue($"{liquidType}");
        Car?.React($"{liquidType}");
        if (liquidType == LiquidType.None)
        {
            MarkWhenItFalls(liquidType, characterPlace);
            return;
        }
        SwitchAfterExplosion();
        fireVFX = CreateEffect(isCadillac ? VFXEffectType.Finish_Flame_Car_Cadillac : VFXEffectType.Finish_Flame_Car, carVfxMarker);
        KeepPicture(fireVFX, liquidType);
        fireVFX?.PlayFX();
        Play(StateSoundKeys.girl_auto_refueling_explosion);
        skin?.Soil();
    }

    public override void Dispose()
    {
        base.Dispose();
        fireVFX.OrNone()?.Destroy();
        // The next attempt brings a whole one.
        carModel.OrNone()?.Destroy();
        (fireVFX, carModel) = (null, null);
    }

    /// <summary>A bang has a part for each liquid, of its name.</summary>
    private static void KeepPicture(SceneObject? effect, LiquidType liquid)
    {
        foreach (var part in effect?.Transform.Children.ToList() ?? [])
            if (Enum.TryParse<LiquidType>(part.Name, out var other) && other != liquid)
                part.Owner.DestroyNow();
    }

    private void SpawnCar()
    {
        // Scenes outside of a level have the first theme.
        var theme = LevelSegment.CurrentCacheInfo.levelThemeType is var own and not ThemeType.None ? own : ThemeType.First;
        isCadillac = theme == ThemeType.Thirteenth;
        carModel = PutInPlace(LevelSegment.GetBelow<ThemeBasedTemplateContainer>()?.GetObjectByThemeType(theme));
        Car?.Begin();
    }
}
