using Kvor.Services;
using Modules.General;
using static CharacterAnimationData;

// Nobody says the same thing twice running, or two things at once.
public sealed partial class CharacterStateExecutor
{
    // What was said is remembered from segment to segment, each of which has an executor of its own.
    private static readonly Dictionary<(CharacterType, CharactersState), string?> lastSounds = [];
    private static string? lastPlayedSongTrigger;
    private static string? lastPlayedSongTriggerAfter;

    private readonly Dictionary<Character, IAudioSourceWrapper?> words = [];

    static CharacterStateExecutor() =>
        Runtime.AlsoReset(static () =>
        {
            lastSounds.Clear();
            (lastPlayedSongTrigger, lastPlayedSongTriggerAfter) = (null, null);
        });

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
        var occasion = (character.CharacterType, currentState);
        lastSounds.TryAdd(occasion, lastPlayedSongTrigger);
        lastPlayedSongTrigger = lastSounds[occasion];
        if (state.isRandomSounds)
            lastSounds[occasion] = lastPlayedSongTrigger = PickOther(state.stateSounds, lastPlayedSongTrigger);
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
