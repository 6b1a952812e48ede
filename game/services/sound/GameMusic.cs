using Kvor.Services;
using Modules.General;

/// <summary>All pieces begin together and are paused but for one, so each goes on where it was last heard.</summary>
internal sealed class GameMusic(ISoundsService sounds)
{
    /// <summary>As a new player meets them: in this order they are made.</summary>
    private static readonly (MusicState State, string Key)[] tracks =
    [
        (MusicState.InGame, "music_ingame"),
        (MusicState.Result, "music_win_result"),
        (MusicState.Meta, "music_meta_features"),
        (MusicState.Lobby, "music_gameplay"),
        (MusicState.Builder, "music_builder_city"),
        (MusicState.InGameBonus, "music_bonus"),
    ];

    /// <summary>10 dB less, for so long that a fanfare is over.</summary>
    private const float Behind = 0.32f;
    private const float FanfareSeconds = 1.6f;

    private readonly Dictionary<MusicState, IAudioSourceWrapper?> playing = [];
    private readonly Dictionary<MusicState, float> volumes = [];
    private Tween? step;

    public void Start()
    {
        foreach (var (state, key) in tracks)
        {
            playing[state] = sounds.Play(key);
            volumes[state] = playing[state]?.Volume ?? 1;
        }
    }

    /// <summary>Makes room for a fanfare, and comes back.</summary>
    public void StepBack()
    {
        step.Kill();
        step = Tween
            .Value(1, Behind, 0.15f, SetShare)
            .Then(Tween.Value(Behind, 1, 0.8f, SetShare).Delayed(FanfareSeconds))
            .Unscaled();
    }

    public void Set(MusicState state)
    {
        foreach (var track in playing.Values)
            sounds.Pause(track);
        step.Kill();
        SetShare(1);
        if (playing.TryGetValue(state, out var wanted))
            sounds.Unpause(wanted);
    }

    private void SetShare(float share)
    {
        foreach (var (state, track) in playing)
            if (track is { IsValid: true })
                track.Volume = volumes[state] * share;
    }
}
