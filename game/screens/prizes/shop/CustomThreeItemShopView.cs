using Kvor.Services;
using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>The stall with the player's own plumber and pet. What they buy they put on.</summary>
public sealed class CustomThreeItemShopView : ThreeItemShopView
{
    /// <summary>So far below the pet its stars come.</summary>
    private const float BelowPet = 0.25f;

    /// <summary>Where a card is, as the seller sees it.</summary>
    private static readonly int[] pointing = [Animator.Parameter("PointLeft"), Animator.Parameter("PointMiddle"), Animator.Parameter("PointRight")];

    [Service] private IPlayerDataService playerData;

    [Authored] private MetaCharactersController metaCharactersController;
    [Authored] private ParticleEffect spawnCharacterEffect;
    [Authored] private ParticleEffect spawnPetEffect;

    /// <summary>The pet of the template stands here until the player's own comes.</summary>
    [Authored] private SceneObject petPlaceholder;

    private PetController? pet;

    protected override Animator? Player => metaCharactersController.CurrentAnimator;

    public override void PlayBuyingAnimation()
    {
        if (metaCharactersController.SpawnCharacter())
            spawnCharacterEffect.Play();
        if (pet?.UpdateSkin(firstTime: false) == true)
            spawnPetEffect.Play();
        pet?.LookAt(CameraAnchor.Position);
        base.PlayBuyingAnimation();
    }

    /// <param name="card">From the left.</param>
    public void PointAt(int card) => Seller.SetTrigger(pointing[card]);

    protected override void Created()
    {
        base.Created();
        pet = new PetController(petPlaceholder.Transform.Parent!, PetsData.PetPlace.Shop, playerData);
        petPlaceholder.Destroy();
        spawnPetEffect.Transform.Parent!.LocalPosition = DataHub.Instance.Pets.GetPetOffsetByPlace(PetsData.PetPlace.Shop) - new Vector3(0, BelowPet, 0);
    }

    protected override void Destroyed() => pet?.Dispose();

    protected override void Enabled()
    {
        metaCharactersController.SpawnCharacter();
        pet?.UpdateSkin(firstTime: true);
        pet?.LookAt(CameraAnchor.Position);
        base.Enabled();
    }
}
