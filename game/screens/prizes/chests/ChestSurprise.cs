using Kvor.Services;
using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>Who is around the single chest, and who is in it.</summary>
public sealed class ChestSurprise : Component
{
    /// <summary>People stand in the gold; whatever flies has its middle at 0, and floats above it.</summary>
    private static readonly (Vector3 Place, float Size) standing = (default, 0.52f);
    private static readonly (Vector3 Place, float Size) floating = (new Vector3(0, 1.9f, 0), 0.8f);

    [Service] private IPlayerDataService player;
    [Service] private IAssetServices assets;

    [Authored] private SceneObject plumber;
    [Authored] private SceneObject pet;
    [Authored] private Transform prizeRoot;

    private SceneObject? prize;

    /// <summary>The player's own people listen, and the prize waits.</summary>
    public void Hide(Reward reward)
    {
        plumber = plumber.GiveToPlumber(assets, player);
        var worn = player.Skins.Pet;
        if (worn == PetType.None)
            pet.IsActive = false;
        else
            pet = pet.GiveTo(DataHub.Instance.Pets.GetPetTemplateByType(worn));
        prize = reward.PreviewObject?.Copy(prizeRoot);
        if (prize is null)
            return;
        var (place, size) = prize.GetBelow<Character>(evenInactive: true) is null ? floating : standing;
        (prize.Transform.LocalPosition, prize.Transform.LocalScale) = (place, new Vector3(size));
        prize.GetBelow<HammerHandler>(evenInactive: true)?.SetEmptyHanded();
        prize.SetLayerBelow(Owner.Layer);
    }

    /// <summary>Whoever is out is glad.</summary>
    public void Rejoice()
    {
        if (prize?.GetBelow<Character>() is { } somebody)
        {
            somebody.Get<Animator>()?.SetTrigger("Plumber_GoodReaction_LvlCompleted");
            somebody.SetCharacterEmotion(EmotionType.Happy3);
        }
        else
        {
            prize?.GetBelow<Pet>()?.Cheer();
        }
    }
}
