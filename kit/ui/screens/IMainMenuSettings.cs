namespace Modules.UiKit;

/// <summary>Where the menu's buttons lead, and what it shows.</summary>
public interface IMainMenuSettings : IScreenSettings
{
    Action? OnPlayClicked { get; }

    Func<int>? GetCurrencyAmount { get; }

    Func<int>? KeysCount { get; }

    Func<bool>? IsBonusLevel { get; }

    Func<bool>? IsRouletteAvailable { get; }

    Action? OnRouletteClicked { get; }

    Action? OnBuilderClicked { get; }

    Action? OnSettingsClicked { get; }

    Action? OnShopClicked { get; }
}

/// <summary>The keys that the player holds.</summary>
public sealed class MainMenuKeys : Component
{
    [Authored]
    private SceneObject[] keys = [];

    public void Initialize(int keysCount)
    {
        for (int i = 0; i < keys.Length; i++)
            keys[i].IsActive = i < keysCount;
    }
}
