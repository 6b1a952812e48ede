using Kvor.Services;
using Quellan.Game;

/// <summary>The room between the levels, made when it is first wanted.</summary>
public sealed partial class LevelService
{
    private Lobby? lobby;

    /// <summary>Something that nobody in the lobby has been glad about.</summary>
    private bool hasNewThing;

    public void CreateLobby()
    {
        if (lobby.Exists())
            lobby.Owner.IsActive = true;
        else
            lobby = Assets.Load<Lobby>(Paths.Lobby.LobbyRoom)?.Copy(GameManager.InstanceIfExist?.GameRoot);
        CheckLobby();
        if (hasNewThing)
            lobby?.Rejoice();
        hasNewThing = false;
    }

    public void HideLobby()
    {
        if (lobby.Exists())
            lobby.Owner.IsActive = false;
    }

    /// <summary>What was put on while nobody sees the room is put on there when it is shown again.</summary>
    public void CheckLobby()
    {
        if (!lobby.Exists() || !lobby.Owner.IsActiveInHierarchy)
            return;
        lobby.Initialize(PlumberSkinType.None);
        OnThemeChanged?.Raise(CurrentCacheInfo.levelThemeType);
        OnLobbyInitialized.Raise(CurrentCacheInfo.levelThemeType);
    }

    public void UpdateTheme(ThemeType type)
    {
        ActiveLevel?.ActiveSegment?.UaSetTheme(type);
        if (lobby.Exists())
            lobby.UpdateTheme(type);
    }
}
