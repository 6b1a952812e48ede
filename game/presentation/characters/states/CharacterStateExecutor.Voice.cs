using Kvor.Services;
using Modules.General;
using static CharacterAnimationData;

// Nobody says the same thing twice running.
public sealed partial class CharacterStateExecutor
{
    private readonly Dictionary<CharactersState, string?> lastSounds = [];
    private string? lastPlayedSongTrigger;
    private string? lastPlayedSongTriggerAfter;

    private void Speak(in StateData state, CharactersState currentState)
    {
        // A state that is new does not begin with what was just heard in another.
        lastSounds.TryAdd(currentState, lastPlayedSongTrigger);
        lastPlayedSongTrigger = lastSounds[currentState];
        if (state.isRandomSounds)
            lastSounds[currentState] = lastPlayedSongTrigger = PickOther(state.stateSounds, lastPlayedSongTrigger);
        else if (state.stateSound != StateSoundKeys.None)
            lastPlayedSongTrigger = state.stateSound.ToString();
        else
            return;

        var sounds = ServicesHub.Instance.Sounds;
        if (!state.isPlaySoundAfter)
        {
            sounds.Play(lastPlayedSongTrigger);
            return;
        }
        string after = state.isRandomSounds
            ? PickOther(state.stateAfterSounds, lastPlayedSongTriggerAfter)
            : state.stateAfterSound.ToString();
        lastPlayedSongTriggerAfter = after;
        sounds.Play(lastPlayedSongTrigger, () => sounds.Play(after));
    }

    private static string PickOther(List<StateSoundKeys> keys, string? last) =>
        keys.FindAll(key => key.ToString() != last).RandomObject().ToString();
}
