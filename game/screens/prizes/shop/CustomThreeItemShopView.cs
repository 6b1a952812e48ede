using Kvor.Services;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>The market stall: the player's plumber comes in, the seller greets him, and both wait in their own way.</summary>
public sealed class CustomThreeItemShopView : Component
{
    private const float WalkSeconds = 0.75f;
    private const float BeforePlumber = -1;

    /// <summary>Where a card is, as the seller sees it.</summary>
    private static readonly int[] pointing = [Animator.Parameter("PointLeft"), Animator.Parameter("PointMiddle"), Animator.Parameter("PointRight")];
    private static readonly int welcome = Animator.Parameter("Welcome");
    private static readonly int variance = Animator.Parameter("Variance");
    private static readonly int onBuy = Animator.Parameter("OnBuy");
    private static readonly int isWalking = Animator.Parameter("IsWalking");

    [Service] private IPlayerDataService playerData;

    [Authored] private MetaCharactersController metaCharactersController;
    [Authored] private Animator seller;
    [Authored] private Transform cameraAnchor;
    [Authored] private ParticleEffect spawnCharacterEffect;
    [Authored] private ParticleEffect spawnPetEffect;

    /// <summary>The pet of the template stands here until the player's own comes.</summary>
    [Authored] private SceneObject petPlaceholder;

    private PetController? pet;
    private Vector3 savedPlayerLocalPosition;

    private Transform Player => metaCharactersController.Transform;

    public void PlayBuyingAnimation()
    {
        if (metaCharactersController.SpawnCharacter())
            spawnCharacterEffect.Play();
        if (pet?.UpdateSkin(firstTime: false) == true)
            spawnPetEffect.Play();
        pet?.LookAt(cameraAnchor.Position);
        Tell(onBuy);
        ResetVariance();
    }

    /// <param name="card">From the left.</param>
    public void PointAt(int card) => seller.SetTrigger(pointing[card]);

    protected override void Created()
    {
        savedPlayerLocalPosition = Player.LocalPosition;
        pet = new PetController(petPlaceholder.Transform.Parent!, PetsData.PetPlace.Shop, playerData);
        petPlaceholder.Destroy();
    }

    protected override void Destroyed() => pet?.Dispose();

    protected override void Enabled()
    {
        metaCharactersController.SpawnCharacter();
        pet?.UpdateSkin(firstTime: true);
        pet?.LookAt(cameraAnchor.Position);
        metaCharactersController.CurrentAnimator?.SetBool(isWalking, true);
        Player.LocalPosition = savedPlayerLocalPosition + new Vector3(0, 0, BeforePlumber);
        Player.LocalMoveTo(savedPlayerLocalPosition, WalkSeconds, Ease.OutSine).For(this).EndsWith(this).OnComplete(Greet);
    }

    protected override void Disabled()
    {
        Tweens.Kill(this);
        Tweens.Kill(seller);
        metaCharactersController.CurrentAnimator?.SetBool(isWalking, false);
    }

    private void Greet()
    {
        metaCharactersController.CurrentAnimator?.SetBool(isWalking, false);
        Tell(welcome);
        ResetVariance();
    }

    private void Tell(int trigger)
    {
        metaCharactersController.CurrentAnimator?.SetTrigger(trigger);
        seller.SetTrigger(trigger);
    }

    private void ResetVariance()
    {
        // Not the plumber's way: who buys at once does not keep him from coming in.
        Tweens.Kill(seller);
        LaunchVarianceAnimation(() => metaCharactersController.CurrentAnimator, 8, 11);
        LaunchVarianceAnimation(() => seller, 5, 8);
    }

    private void LaunchVarianceAnimation(Func<Animator?> somebody, float cooldownMin, float cooldownMax) =>
        Tween
            .After(Chance.Between(cooldownMin, cooldownMax), () =>
            {
                somebody()?.SetTrigger(variance);
                LaunchVarianceAnimation(somebody, cooldownMin, cooldownMax);
            })
            .For(seller)
            .EndsWith(this);
}
