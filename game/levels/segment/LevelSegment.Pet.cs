using Kvor.Services;
using Quellan.Data;
using Quellan.Level;

/// <summary>Whoever has a pet gets what is hidden in the segment.</summary>
public sealed partial class LevelSegment
{
    private const float PetOrthoSize = 10;

    private PetController? petController;

    private void CallPet(LevelCollectiblesHandler coins)
    {
        if (player.Skins.Pet == PetType.None || CurrentCacheInfo.specialMechanicsType == SpecialMechanicsType.Sand || !coins.HasHiddenItems())
            return;
        var place = CurrentCacheInfo.levelSpecialType == LevelContentType.Thief ? girlSpawnPoint : plumberSpawnPoint;
        if (player.IsFirstPetAppiaringInGame && GameManager.InstanceIfExist is { } game)
        {
            Introduce(place, coins, game.GameCamera);
            player.IsFirstPetAppiaringInGame = false;
            return;
        }
        petController = NewPet(place);
        petController.BringCoins(coins.GetCollectiblesByType(LevelCollectible.CollectibleType.Coin), firstTime: false);
    }

    private PetController NewPet(CharacterPlace place) => new(place, PetsData.PetPlace.Level, player, levels.ActiveLevel?.GetCurrentLevelThemeType());

    /// <summary>The camera comes near, the pet appears, and everybody has seen it.</summary>
    private void Introduce(CharacterPlace place, LevelCollectiblesHandler coins, Camera camera)
    {
        var home = camera.Transform.Position;
        var offset = DataHub.Instance.Pets.GetPetOffsetByPlace(PetsData.PetPlace.Level);
        if (place.lookSide == SpawnSide.Left)
            offset.X = -offset.X;
        var target = (place.spawnPoint.Position + offset) with { Z = home.Z };
        camera
            .MoveTo(target, 1, Ease.OutBack)
            .With(Zoom(PetOrthoSize))
            .At(0.6f, () =>
            {
                sounds.Play("pet_ingame_respawn");
                petController = NewPet(place);
                petController.PlayInitAnimation();
            })
            .At(0.7f, () => petController?.BringCoins(coins.GetCollectiblesByType(LevelCollectible.CollectibleType.Coin), firstTime: true))
            .Wait(1)
            .Then(camera.MoveTo(home, 0.7f, Ease.OutSine))
            .With(Zoom(cameraOrthosize))
            .EndsWith(this);

        Tween Zoom(float size)
        {
            var cameras = new List<Camera>();
            camera.GetBelow(cameras);
            var zoom = camera.ZoomTo(size, 0.7f, Ease.OutSine);
            foreach (var other in cameras)
                if (other != camera)
                    zoom = zoom.With(other.ZoomTo(size, 0.7f, Ease.OutSine));
            return zoom;
        }
    }
}
