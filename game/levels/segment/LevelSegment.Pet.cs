using Kvor.Services;
using Quellan.Data;
using Quellan.Level;

/// <summary>Whoever has a pet gets what is hidden in the segment.</summary>
public sealed partial class LevelSegment
{
    private const float PetOrthoSize = 10;

    private PetController? petController;

    /// <summary>It comes once the camera is free for it.</summary>
    private bool isPetAwaited;

    private CharacterPlace PetsPlace => CurrentCacheInfo.levelSpecialType == LevelContentType.Thief ? girlSpawnPoint : plumberSpawnPoint;

    private void CallPet(LevelCollectiblesHandler coins)
    {
        if (player.Skins.Pet == PetType.None || CurrentCacheInfo.specialMechanicsType == SpecialMechanicsType.Sand || !coins.HasHiddenItems())
            return;
        if (player.IsFirstPetAppiaringInGame && GameManager.InstanceIfExist is not null)
        {
            isPetAwaited = true;
            return;
        }
        petController = NewPet(PetsPlace);
        petController.BringCoins(coins.GetCollectiblesByType(LevelCollectible.CollectibleType.Coin), firstTime: false);
    }

    private void IntroducePet()
    {
        if (!isPetAwaited || collectiblesHandler is null || GameManager.InstanceIfExist is not { } game)
            return;
        isPetAwaited = false;
        // Meanwhile liquid runs everywhere, also where the camera does not look.
        levels.ActiveLevel?.MvpSegmentMatrix ??= game.GameCamera.View * game.GameCamera.Projection;
        Introduce(PetsPlace, collectiblesHandler, game.GameCamera);
        player.IsFirstPetAppiaringInGame = false;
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
