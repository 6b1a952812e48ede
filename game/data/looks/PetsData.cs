using Kvor.Services;

namespace Quellan.Data;

/// <summary>Pets: who they are, where they fly, and how they bring coins.</summary>
public sealed class PetsData : Asset
{
    [Authored] private Dictionary<PetType, AssetLinkWrapper> pets;

    /// <summary>From their owner.</summary>
    [Authored] private Dictionary<PetPlace, Vector3> offsetsFromCharacter;

    [Authored] private Dictionary<PetPlace, float> scaleInLocations;
    [Authored] private AssetLinkWrapper? shootVfx;

    public enum PetPlace
    {
        None = 0,
        Lobby = 1,
        Level = 2,
        Shop = 3,
        PowerMeter = 4,
    }

    // ---- hovering

    [field: Authored] public float FlyAroundRadius { get; } = 1.2f;

    /// <summary>The same when it has just been won.</summary>
    [field: Authored] public float FlyAroundUnlockRadius { get; } = 1.2f;

    [field: Authored] public float FlyAroundSpeed { get; } = 3;

    /// <summary>Seconds from one back flip to the next.</summary>
    [field: Authored] public float FlyAroundFlipTimeout { get; } = 2;

    [field: Authored] public bool LobbyPetTrail { get; }

    // ---- bringing coins

    [field: Authored] public float FlightSpeed { get; }

    /// <summary>Seconds before it begins.</summary>
    [field: Authored] public float CollectStartDelay { get; }

    /// <summary>How near to the viewer it flies meanwhile.</summary>
    [field: Authored] public float CollectZOffset { get; }

    /// <summary>What it shoots at coins; nothing where it does not load.</summary>
    public SceneObject? ShootVfx => shootVfx?.link.GetAsset() as SceneObject;

    /// <summary>How high above a coin it is then.</summary>
    [field: Authored] public float ShootStartOffset { get; } = 3;

    [field: Authored] public float ShootVfxSpeed { get; } = 10;

    /// <summary>The first time it carries the coins itself.</summary>
    [field: Authored] public bool FirstTimePutCoins { get; } = true;

    /// <summary>Nothing for a pet of a later version, which is stored and cannot come.</summary>
    public SceneObject? GetPetTemplateByType(PetType type) => Enum.IsDefined(type) ? Find(pets, type, "pet")?.link.GetAsset() as SceneObject : null;

    public Vector3 GetPetOffsetByPlace(PetPlace place) => Find(offsetsFromCharacter, place, "pet offset for");

    public float GetScaleByPlace(PetPlace place) => Find(scaleInLocations, place, "pet scale for");

    private static TValue? Find<TKey, TValue>(Dictionary<TKey, TValue> all, TKey key, string what)
        where TKey : notnull
    {
        if (all.TryGetValue(key, out var found))
            return found;
        Log.Error($"{what} {key} not presented in data");
        return default;
    }
}
