using Kvor.Services;

namespace Kvor.Tuning;

/// <summary>
/// Values that a tester may put in place of the game's own while an advertising video is recorded.
/// Without a tester everything answers with its default, and the game plays as always.
/// </summary>
public interface IUaService
{
    ICamera Camera { get; }
    IColors Colors { get; }
    IGui Gui { get; }
    IInput Input { get; }
    IJudges Judges { get; }
    IAd Ad { get; }
    IMisc Misc { get; }
    IVibrations Vibrations { get; }
}

/// <summary>Reports changes that the game shows at once.</summary>
public interface IUpdatable<out T>
{
    event Action<T>? OnUpdated;
}

public interface ICamera : IUpdatable<ICamera>
{
    float OrthographicSize { get; }

    /// <summary>The camera takes <see cref="OrthographicSize"/> and leaves its own ways alone.</summary>
    bool IsUaOrthographicSize { get; }
}

/// <summary>Each method gives a tester's colour, or false where the game keeps its own.</summary>
public interface IColors : IUpdatable<IColors>
{
    /// <summary>Called with the new value of <see cref="IsShadowsDisabled"/>. Whoever wants to hear it adds itself to what stands there.</summary>
    Action<bool>? OnShadowClick { get; set; }

    bool IsShadowsDisabled { get; }

    bool TryGetUaShadowColor(out Color color);

    bool TryGetUaHoseFirstColor(out Color color);

    bool TryGetUaHoseSecondColor(out Color color);

    /// <summary>The hose's outline.</summary>
    bool TryGetUaHoseThirdColor(out Color color);

    bool TryGetUaBackColor(out Color color);
}

public interface IGui : IUpdatable<IGui>
{
    /// <summary>The developer menu is open.</summary>
    bool IsUaPanelActive { get; }

    /// <summary>Off for clean pictures: everything that carries <see cref="UaGuiRootSwitch"/> vanishes.</summary>
    bool IsGuiEnabled { get; }

    bool AreAnnouncersEnabled { get; }

    void HideUaPanel();
}

public interface IInput : IUpdatable<IInput>
{
    /// <summary>False while the game's own way of steering holds.</summary>
    bool TryGetControlMode(out ControlMode controlMode);

    float GetAutoRotateSpeedMultiplier();

    float GetAutoAttackAngleSpeedMultiplier();
}

public interface IJudges
{
    /// <summary>False while no item is chosen.</summary>
    bool TryGetSillyItemId(out int itemId);
}

public interface IAd
{
    bool IsInterstitialEnabled { get; }
}

public interface IMisc : IUpdatable<IMisc>
{
    /// <summary>A dragged hose keeps <see cref="UaCustomOffset"/> from the finger.</summary>
    bool IsUaCustomOffset { get; }

    float UaCustomOffset { get; }

    /// <summary>The way to shop, roulette and builder is open.</summary>
    bool ShouldShowMetaFeatures { get; }
}

/// <summary>The vibration for each event.</summary>
public interface IVibrations
{
    HapticType GrindSliceMadeVibrationType { get; }
    HapticType GrindIncorrectVibrationType { get; }
    HapticType TargetDamageVibrationType { get; }
    HapticType TargetDestroyVibrationType { get; }
    HapticType BossVibrationType { get; }
}
