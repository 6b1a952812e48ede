using Kvor.Services;
using Quellan.Data;
using Quellan.Level;
using static Quellan.Data.PetsData;

/// <summary>The player's pet at one place: it comes, changes with the skin that he wears, and leaves.</summary>
public sealed class PetController
{
    private static readonly int[] shadowSizes = [Shader.Property("_OutlineRange"), Shader.Property("_OutlineRange_Z")];

    private readonly PetPlace place;
    private readonly Transform owner;
    private readonly IPlayerDataService player;
    private PetType type;
    private Pet? pet;

    /// <param name="theme">The pet wears its colours.</param>
    public PetController(Transform ownerTransform, PetPlace place, IPlayerDataService player, ThemeType? theme = null)
    {
        (owner, this.place, this.player) = (ownerTransform, place, player);
        UpdateSkin(firstTime: true);
        if (theme is { } colors)
            Wear(colors);
    }

    /// <summary>Beside somebody who looks to one side.</summary>
    public PetController(CharacterPlace ownerPlace, PetPlace place, IPlayerDataService player, ThemeType? theme = null)
        : this(ownerPlace.spawnPoint, place, player, theme)
    {
        if (!pet.Exists())
            return;
        if (ownerPlace.lookSide == SpawnSide.Right)
            pet.Transform.LocalScale *= new Vector3(-1, 1, 1);
        else if (ownerPlace.lookSide == SpawnSide.Left)
            pet.Transform.LocalPosition *= new Vector3(-1, 1, 1);
    }

    /// <returns>Whether another pet has come.</returns>
    public bool UpdateSkin(bool firstTime)
    {
        var wanted = player.Skins.Pet;
        if (wanted == type)
            return false;
        Dispose();
        type = wanted;
        // Without a pet there is nothing to show; a missing template has told its name already.
        if (wanted == PetType.None || DataHub.Instance.Pets.GetPetTemplateByType(wanted) is not { } template)
            return true;
        var thing = template.Copy(owner);
        pet = thing.Get<Pet>() ?? thing.Add<Pet>();
        pet.Transform.LocalPosition = DataHub.Instance.Pets.GetPetOffsetByPlace(place);
        pet.Transform.LocalScale = new Vector3(DataHub.Instance.Pets.GetScaleByPlace(place));
        pet.Transform.Rotation = Quaternion.Identity;
        Settle(pet, firstTime);
        return true;
    }

    /// <summary>Its back turns to a point.</summary>
    public void LookAt(Vector3 target)
    {
        if (pet.Exists())
            pet.Transform.Rotation = Angles.Look(pet.Transform.Position - target);
    }

    public void SetUILayer()
    {
        if (!pet.Exists())
            return;
        var parts = new List<Transform>();
        pet.GetBelow(parts, evenInactive: true);
        foreach (var part in parts)
            part.Owner.Layer = LayerManager.UiLayer;
    }

    public void PlayInitAnimation()
    {
        if (pet.Exists())
            pet.PlaySpawnAnimation();
    }

    public void Cheer()
    {
        if (pet.Exists())
            pet.Cheer();
    }

    public void ComeBackToCheer(Vector3 aside)
    {
        if (pet.Exists())
            pet.ComeBackToCheer(aside);
    }

    public void BringCoins(List<LevelCollectible> coins, bool firstTime)
    {
        if (pet.Exists())
            pet.BringCoins(coins, firstTime);
    }

    public void Dispose()
    {
        pet.OrNone()?.Owner.Destroy();
        (pet, type) = (null, PetType.None);
    }

    private void Settle(Pet pet, bool firstTime)
    {
        if (place is PetPlace.Lobby or PetPlace.PowerMeter or PetPlace.Shop)
            RemoveShadow(pet);
        if (place == PetPlace.Lobby)
            pet.FlyAround(DataHub.Instance.Pets.LobbyPetTrail);
        if (place != PetPlace.Shop)
            return;
        pet.Transform.LocalScale *= new Vector3(-1, 1, 1);
        if (!firstTime)
            pet.BackFlip(0.15f);
    }

    /// <summary>Each part keeps its own material: eyes and mouth are drawn by them.</summary>
    private static void RemoveShadow(Pet pet)
    {
        foreach (var part in Parts(pet))
            foreach (int size in shadowSizes)
                part.Material?.Properties.Set(size, 0f);
    }

    private void Wear(ThemeType theme)
    {
        if (!pet.Exists())
            return;
        foreach (var part in Parts(pet))
        {
            var themed = part.Owner.Add<ThemeInfluencedObject>();
            themed.Type = ThemeInfluencedObject.ThemeInfluencedObjectType.UniversalShadowItem;
            themed.UpdateTheme(theme);
        }
    }

    private static List<MeshRenderer> Parts(Pet pet)
    {
        var parts = new List<MeshRenderer>();
        pet.GetBelow(parts, evenInactive: true);
        return parts;
    }
}
