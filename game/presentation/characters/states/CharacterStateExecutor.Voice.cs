using Kvor.Services;
using Modules.General;
using static CharacterAnimationData;

// Nobody says the same thing twice running, or two things at once.
public sealed partial class CharacterStateExecutor
{
    private readonly Dictionary<CharactersState, string?> lastSounds = [];
    private readonly Dictionary<Character, IAudioSourceWrapper?> words = [];
    private string? lastPlayedSongTrigger;
    private string? lastPlayedSongTriggerAfter;

    /// <summary>Somebody does not finish what he was saying.</summary>
    public void Hush(Character character)
    {
        if (words.Remove(character, out var word))
            sounds.Stop(word);
    }

    /// <summary>Somebody says something, and nothing else.</summary>
    public void Say(Character character, string word, Action? then = null)
    {
        Hush(character);
        words[character] = sounds.Play(word, then);
    }

    private void Speak(in StateData state, Character character, CharactersState currentState)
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

        if (!state.isPlaySoundAfter)
        {
            Say(character, lastPlayedSongTrigger);
            return;
        }
        string after = state.isRandomSounds
            ? PickOther(state.stateAfterSounds, lastPlayedSongTriggerAfter)
            : state.stateAfterSound.ToString();
        lastPlayedSongTriggerAfter = after;
        Say(character, lastPlayedSongTrigger, () => Say(character, after));
    }

    private static string PickOther(List<StateSoundKeys> keys, string? last) =>
        keys.FindAll(key => key.ToString() != last).RandomObject().ToString();
}
