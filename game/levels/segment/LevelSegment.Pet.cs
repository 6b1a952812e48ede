using Kvor.Services;
using Quellan.Data;
using Quellan.Level;

/// <summary>Whoever has a pet gets what is hidden in the segment.</summary>
public sealed partial class LevelSegment
{
    private const float PetOrthoSize = 10;

    /// <summary>Half of a shower and half of a pet.</summary>
    private const float DryDistance = 3.4f;

    /// <summary>Nearer to somebody it would hide behind his hat. Its owner stands farther away.</summary>
    private const float HatDistance = 3;

    /// <summary>Over hats it hovers so much higher.</summary>
    private const float OverHats = 2;

    /// <summary>So far from the middle of a room a pet is still seen whole.</summary>
    private const float RoomHalf = 8;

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

    /// <summary>It is glad beside its owner, or at the nearest place where nothing pours on it.</summary>
    private void CheerWithPet()
    {
        if (petController is null)
            return;
        float beside = PetsPlace.spawnPoint.Position.X + OffsetBeside(PetsPlace).X;
        float way = 0;
        for (float tried = 0; tried < 2 * RoomHalf && !IsDry(beside + way); tried += 0.5f)
            way = IsDry(beside - tried) ? -tried : tried;
        if (!IsDry(beside + way))
            way = 0;
        petController.ComeBackToCheer(new Vector3(way, IsBehind(plumberSpawnPoint) || IsBehind(girlSpawnPoint) ? OverHats : 0, 0));

        bool IsBehind(CharacterPlace somebody) => somebody.spawnPoint is { } place && MathF.Abs(place.Position.X - beside - way) < HatDistance;

        bool IsDry(float x)
        {
            foreach (var outlet in finalConnectorsList.Keys)
                if (MathF.Abs(outlet.Transform.Position.X - x) < DryDistance)
                    return false;
            return MathF.Abs(x - Transform.Position.X) <= RoomHalf;
        }
    }

    private static Vector3 OffsetBeside(CharacterPlace place)
    {
        var offset = DataHub.Instance.Pets.GetPetOffsetByPlace(PetsData.PetPlace.Level);
        return place.lookSide == SpawnSide.Left ? offset with { X = -offset.X } : offset;
    }

    /// <summary>The camera comes near, the pet appears, and everybody has seen it.</summary>
    private void Introduce(CharacterPlace place, LevelCollectiblesHandler coins, Camera camera)
    {
        var home = camera.Transform.Position;
        var target = (place.spawnPoint.Position + OffsetBeside(place)) with { Z = home.Z };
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
