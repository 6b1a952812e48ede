using Modules.UiKit;

namespace Modules.Builder;

/// <summary>What the town needs to know about the game around it.</summary>
public interface IBuilderSettings : IScreenSettings
{
    /// <summary>The town is made below it.</summary>
    Transform Root { get; }

    /// <summary>Can the player pay this?</summary>
    Func<int, bool> IsEnoughCurrency { get; }

    Action<int> SpendMoney { get; }

    string BuildingPreviewSoundKey { get; }

    string BuildingUnlockSoundKey { get; }

    string DecorUnlockSoundKey { get; }

    /// <summary>After a new building the player may stay for the decorations.</summary>
    bool ShouldShowDecorAfterUnlock { get; }

    /// <summary>Seconds in which a new place opens where nothing drops in.</summary>
    float LocationUnlockDelay { get; }

    /// <summary>After a close look the camera goes back to where it was, and not up along its view.</summary>
    bool ZoomOutToPreviousPosition { get; }
}

/// <inheritdoc cref="IBuilderSettings"/>
public sealed class BuilderSettings : IBuilderSettings
{
    public Transform Root { get; set; } = null!;
    public Func<int, bool> IsEnoughCurrency { get; set; } = null!;
    public Action<int> SpendMoney { get; set; } = null!;
    public string BuildingPreviewSoundKey { get; set; } = "";
    public string BuildingUnlockSoundKey { get; set; } = "";
    public string DecorUnlockSoundKey { get; set; } = "";
    public bool ShouldShowDecorAfterUnlock { get; set; } = true;
    public float LocationUnlockDelay { get; set; }
    public bool ZoomOutToPreviousPosition { get; set; }
}
