using Kvor.Services;
using Modules.General;
using static CharacterAnimationData;

/// <summary>Plays a state on somebody: movement, face and voice.</summary>
public sealed partial class CharacterStateExecutor(ISoundsService sounds)
{
    /// <summary>Seconds from one thing to the next, where a state lists several.</summary>
    private const float SequencePause = 2;

    /// <param name="waitTime">In seconds of the game.</param>
    /// <param name="OnComplete">Called after that time, unless another state has begun.</param>
    /// <param name="currentState">Remembers its own voices. The lobby says None.</param>
    /// <param name="voiceDelay">Seconds before he says something, unless another state has begun.</param>
    public void Execute(StateData stateData, Character character, float waitTime, Action? OnComplete, CharactersState currentState, float voiceDelay = 0)
    {
        character.StopRoutines();
        character.Run(CallLater(waitTime, OnComplete));
        Move(stateData, character);
        Feel(stateData, character);
        if (voiceDelay > 0)
            character.Run(CallLater(voiceDelay, () => Speak(stateData, character, currentState)));
        else
            Speak(stateData, character, currentState);
    }

    private static void Move(in StateData state, Character character)
    {
        if (state.isAnimationsSequence)
            character.Run(InTurn(state.animTriggersSequence, character.SetCharacterAnim));
        else if (state.isRandomAnimations)
            character.SetCharacterAnim(state.animTriggersRandom.RandomObject());
        else if (state.animTrigger != AnimTrigger.None)
            character.SetCharacterAnim(state.animTrigger);
    }

    private static void Feel(in StateData state, Character character)
    {
        if (state.isEmotionsSequence)
            character.Run(InTurn(state.emotionTriggersSequence, character.SetCharacterEmotion));
        else
            character.SetCharacterEmotion(state.isRandomEmotions ? state.emotionTriggersRandom.RandomObject() : state.emotionTrigger);
    }

    private static IEnumerator<Wait> CallLater(float seconds, Action? action)
    {
        yield return Wait.Seconds(seconds);
        action?.Invoke();
    }

    /// <summary>One after the other, and again from the first, until another state begins.</summary>
    private static IEnumerator<Wait> InTurn<T>(List<T> list, Action<T> apply)
    {
        while (list.Count > 0)
            foreach (var one in list)
            {
                apply(one);
                yield return Wait.Seconds(SequencePause);
            }
    }
}
