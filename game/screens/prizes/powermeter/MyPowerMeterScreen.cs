using Kvor.Services;
using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>The plumber strikes, his pet looks on, and what they win they put on.</summary>
public sealed class MyPowerMeterScreen : PowerMeterScreen
{
    /// <summary>So far below the pet its stars come.</summary>
    private const float BelowPet = 100;

    [Service] private IPlayerDataService player;

    [Authored] private MetaCharactersController metaCharacters;
    [Authored] private PowerMeterCharacterController striker;
    [Authored] private ParticleEffect spawnCharacterEffect;
    [Authored] private ParticleEffect spawnPetEffect;

    /// <summary>For women.</summary>
    [Authored] private SoundSettings[] femaleHitSoundSettings = [];

    private PetController? petController;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        IsInteractable = true;
        spawnPetEffect.Transform.Parent!.LocalPosition = DataHub.Instance.Pets.GetPetOffsetByPlace(PetsData.PetPlace.PowerMeter) - new Vector3(0, BelowPet, 0);
        petController ??= new PetController(metaCharacters.Transform, PetsData.PetPlace.PowerMeter, player);
        Dress();
    }

    protected override void Destroyed()
    {
        petController?.Dispose();
        base.Destroyed();
    }

    protected override void PlayHitSound(int hit)
    {
        if (player.Skins.IsCurrentSkinFemale())
            PlayHitSound(femaleHitSoundSettings, hit);
        else
            base.PlayHitSound(hit);
    }

    protected override void CreatePopupUnlock(IPopupUnlockSettings popupSettings) =>
        CustomFade.Cover(CustomFade.FadeType.DefaultFade, () => base.CreatePopupUnlock(popupSettings));

    protected override void RewardTicketsPanel_OnPrepareClose()
    {
        base.RewardTicketsPanel_OnPrepareClose();
        var (plumber, pet) = Dress();
        if (plumber)
            spawnCharacterEffect.Play();
        if (pet)
            spawnPetEffect.Play();
    }

    /// <summary>However often it is asked for, the screen closes once.</summary>
    protected override void Hide()
    {
        if (!IsInteractable)
            return;
        IsInteractable = false;
        ForgetStrike();
        CustomFade.Cover(CustomFade.FadeType.WaveFade, base.Hide);
    }

    /// <summary>As the player has chosen, or has just won. Answers who has changed.</summary>
    private (bool Plumber, bool Pet) Dress()
    {
        bool plumber = metaCharacters.SpawnCharacter();
        bool pet = petController!.UpdateSkin(firstTime: false);
        petController.SetUILayer();
        striker.Animator = metaCharacters.CurrentAnimator;
        LiftNewParts();
        return (plumber, pet);
    }
}
