using Kvor.Services;
using Modules.General;

/// <summary>All pieces begin together and are paused but for one, so each goes on where it was last heard.</summary>
internal sealed class GameMusic(ISoundsService sounds)
{
    private static readonly (MusicState State, string Key)[] tracks =
    [
        (MusicState.Lobby, "music_gameplay"),
        (MusicState.Builder, "music_builder_city"),
        (MusicState.Meta, "music_meta_features"),
        (MusicState.Result, "music_win_result"),
        (MusicState.InGame, "music_ingame"),
        (MusicState.InGameBonus, "music_bonus"),
    ];

    private readonly Dictionary<MusicState, IAudioSourceWrapper?> playing = [];

    public void Start()
    {
        foreach (var (state, key) in tracks)
            playing[state] = sounds.Play(key);
    }

    public void Set(MusicState state)
    {
        foreach (var track in playing.Values)
            sounds.Pause(track);
        if (playing.TryGetValue(state, out var wanted))
            sounds.Unpause(wanted);
    }
}
