namespace Kvor.Services;

/// <summary>Something that may send the player elsewhere than they meant to go.</summary>
public interface INavigationBlock
{
    /// <summary>True when it took over: nobody after it is asked.</summary>
    bool TryRetainNavigation();
}

public sealed class NavigationBlockFunc(Func<bool> tryRetain) : INavigationBlock
{
    public bool TryRetainNavigation() => tryRetain();
}

/// <summary>Welcomes the player to a lobby that has just been unlocked.</summary>
public sealed class LobbyUnlockWelcomeNavigationBlock(IPrefsService prefsService) : INavigationBlock
{
    public bool TryRetainNavigation() => true;

    public void WriteShowLevel(int levelNow) => prefsService.SetInt(PrefsKeys.Lobby.LobbyUnlockWelcomePanelLatestShowLevel, levelNow);
}
