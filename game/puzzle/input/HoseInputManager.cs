using Kvor.Services;
using Modules.General;
using Utils;

namespace Quellan.Pipes;

/// <summary>Gives the hose under the pointer to the player's hand. It listens from its creation until <see cref="Deinitialize"/>.</summary>
public sealed class HoseInputManager
{
    private static readonly string[] pickUpSoundsMale =
    [
        "male_voice_small_reaction_gofra_take_02",
        "male_voice_small_reaction_gofra_take_03",
        "male_voice_small_reaction_gofra_take_08",
    ];

    private static readonly string[] pickUpSoundsFemale = ["male_voice_small_reaction_gofra_take_06"];

    private readonly RayCastProvider hitTestProvider = new(100);
    private readonly IInputService input = ServicesHub.Instance.Input;

    private HoseMovementHandler? currentHoseHandler;

    /// <summary>Hoses picked up since the plumber last said something about it.</summary>
    private int pickupCounter;

    /// <summary>How many it takes until he does.</summary>
    private int pickupRand;

    public HoseInputManager()
    {
        input.OnPointerDown += Input_OnPointerDown;
        input.OnPointerUp += Input_OnPointerUp;
        input.OnDrag += Input_OnDrag;
        pickupRand = Chance.Between(1, 4);
    }

    private static Camera GameCamera => GameManager.Instance!.GameCamera;

    public void Deinitialize()
    {
        input.OnPointerDown -= Input_OnPointerDown;
        input.OnPointerUp -= Input_OnPointerUp;
        input.OnDrag -= Input_OnDrag;
        input.IsDraggingHose = false;
    }

    private void Input_OnPointerDown(PointerEvent pointer)
    {
        var hose = hitTestProvider.FindUnder<HoseMovementHandler>(
            pointer.Position,
            LayerManager.HoseMovementLayer,
            static hose => !hose.IsMaskedForInteraction
        );
        if (hose is null)
            return;
        SetCharacters(CharactersState.HosePickUp, static () => SetCharacters(CharactersState.HoseInHands));
        ServicesHub.Instance.VibrationService.PlayVibration(HapticType.LightImpact);
        Speak();
        currentHoseHandler = hose;
        hose.OnFingerTouch(InWorld(pointer));
    }

    private void Input_OnDrag(PointerEvent pointer)
    {
        if (!currentHoseHandler.Exists())
            return;
        currentHoseHandler.OnFingerDrag(InWorld(pointer));
        input.CurrentHosePosition = currentHoseHandler.Transform.Position with { Z = 0 };
        input.IsDraggingHose = true;
    }

    private void Input_OnPointerUp(PointerEvent pointer)
    {
        if (currentHoseHandler.Exists())
            currentHoseHandler.OnFingerTouchEnd();
        if (input.IsDraggingHose)
            SetCharacters(CharactersState.Idle);
        input.IsDraggingHose = false;
        currentHoseHandler = null;
    }

    /// <summary>Every now and then picking up a hose takes some strength.</summary>
    private void Speak()
    {
        if (++pickupCounter < pickupRand)
            return;
        (pickupCounter, pickupRand) = (0, Chance.Between(1, 4));
        bool isFemale = ServicesHub.Instance.PlayerDataService.Skins.IsCurrentSkinFemale();
        if ((isFemale ? pickUpSoundsFemale : pickUpSoundsMale).RandomObject() is { } voice)
            ServicesHub.Instance.Sounds.Play(voice);
    }

    private static Vector2 InWorld(PointerEvent pointer) => GameCamera.ScreenToWorld(pointer.Position.WithZ(0)).Flat;

    private static void SetCharacters(CharactersState state, Action? onComplete = null) =>
        ServicesHub.Instance.LevelService.ActiveLevel?.ActiveSegment?.SegmentCharactersState?.SetState(state, 2, onComplete);
}
