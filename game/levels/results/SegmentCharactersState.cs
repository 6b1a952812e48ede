using Kvor.Services;
using Modules.General;

/// <summary>The only way to change what the people of a segment do and feel.</summary>
public sealed class SegmentCharactersState(CharacterSpawner characterSpawner, ISoundsService sounds)
{
    private const float SoundDelay = 4;
    private const float StartledSeconds = 2.4f;

    /// <summary>They greet one after the other, or nobody understands a word.</summary>
    private const float PlumberGreets = 0.5f;
    private const float ClientGreets = 1.6f;

    private readonly CharacterStateExecutor stateExecutor = new(sounds);
    private readonly List<Character> lastCharacters = [];
    private readonly Dictionary<Character, CharactersState> lastStates = [];
    private Tween? soundTween;
    private string idleVoice = "";

    public CharacterSpawner CharacterSpawner => characterSpawner;

    /// <param name="onComplete">Called after the waiting time, unless the character got another state meanwhile.</param>
    public void SetState(CharactersState currentState, float waitTime, Action? onComplete)
    {
        foreach (var info in characterSpawner.CharacterInfos)
        {
            // The guard sleeps through everything, and hoses are the plumber's business.
            if (info.role == RoleInLevel.Security || IsAboutHoses(currentState) && info.role != RoleInLevel.Plumber || !info.character.Exists())
                continue;
            // Whoever is done with the segment, or at it already, ends the round for those behind him.
            if (lastStates.TryGetValue(info.character, out var last) && (last == currentState || last is CharactersState.SuccessfulFinish or CharactersState.UnsuccessfullFinish))
                return;
            Change(info, currentState, waitTime, onComplete);
        }
    }

    /// <summary>He has nothing else to do than to look on.</summary>
    public bool IsWaiting(RoleInLevel role) =>
        Find(role) is { } character && (!lastStates.TryGetValue(character, out var last) || last is CharactersState.LevelStart or CharactersState.Idle);

    /// <summary>Something happens to one of them while all wait. He gets over it, unless something more important comes.</summary>
    public void Startle(RoleInLevel role, CharactersState state)
    {
        if (!IsWaiting(role) || Find(role) is not { StatesAnimData: { } data } character)
            return;
        stateExecutor.Execute(data.GetDataByState(state), character, StartledSeconds, CalmDown, state);

        void CalmDown() => stateExecutor.Execute(data.GetDataByState(CharactersState.Idle), character, 0, null, CharactersState.Idle);
    }

    /// <summary>Whoever waits has what he wished for: he claps, and looks on content until the others have theirs. Taken away again, it is missed.</summary>
    /// <param name="isForGood">False: it is another thing's wish, and after the clap he worries on about his own.</param>
    public void Please(bool isPleased, bool isForGood = true)
    {
        foreach (var info in characterSpawner.CharacterInfos)
        {
            if (info.role is RoleInLevel.Plumber or RoleInLevel.Security || !IsWaiting(info.role) || info.character is not { StatesAnimData: { } data } character)
                continue;
            if (!isPleased)
            {
                Wait();
                continue;
            }
            stateExecutor.Execute(
                data.GetDataByState(CharactersState.StartLevelPet),
                character,
                StartledSeconds,
                () =>
                {
                    Wait();
                    if (isForGood)
                        character.SetCharacterEmotion(EmotionType.Happy1);
                },
                CharactersState.StartLevelPet
            );
            character.SetCharacterEmotion(EmotionType.Happy2);

            void Wait() => stateExecutor.Execute(data.GetDataByState(CharactersState.Idle), character, 0, null, CharactersState.Idle);
        }
    }

    /// <summary>Liquid is on its last stretch. Whoever it will meet hopes or fears; the other one looks on, and shares the fear for a client.</summary>
    /// <param name="isWelcome">Null: it comes no more.</param>
    public void Foresee(bool? isWelcome, bool isForPlumber)
    {
        foreach (var info in characterSpawner.CharacterInfos)
        {
            bool isPlumber = info.role == RoleInLevel.Plumber;
            if (info.role == RoleInLevel.Security || info.character is not { StatesAnimData: { } data } character || !character.Exists())
                continue;
            character.SetCharacterEmotion(
                isWelcome switch
                {
                    null => data.GetDataByState(CharactersState.Idle).emotionTrigger,
                    true => isPlumber ? EmotionType.Happy1 : EmotionType.Wonder1,
                    _ => isForPlumber && !isPlumber ? EmotionType.Wonder2 : EmotionType.Fear2,
                }
            );
        }
    }

    private Character? Find(RoleInLevel role)
    {
        foreach (var info in characterSpawner.CharacterInfos)
            if (info.role == role && info.character.Exists())
                return info.character;
        return null;
    }

    /// <summary>What somebody says now is said by the rules of the room, and his state adds nothing.</summary>
    public void Hush(RoleInLevel role)
    {
        foreach (var info in characterSpawner.CharacterInfos)
            if (info.role == role && info.character.Exists())
                stateExecutor.Hush(info.character);
    }

    public void Dispose()
    {
        foreach (var character in lastCharacters)
            if (character.Exists())
                character.StopRoutines();
        BeSilent();
    }

    private void Change(in CharacterInfo info, CharactersState state, float waitTime, Action? onComplete)
    {
        var character = info.character!;
        if (!lastCharacters.Contains(character))
            lastCharacters.Add(character);
        if (info.role != RoleInLevel.Plumber && state == CharactersState.Idle)
            MurmurNowAndThen(character);
        else if (info.role != RoleInLevel.Plumber || IsEnd(state))
            BeSilent();
        lastStates[character] = state;
        float voiceDelay = state != CharactersState.LevelStart ? 0 : info.role == RoleInLevel.Plumber ? PlumberGreets : ClientGreets;
        if (character.StatesAnimData is { } data)
            stateExecutor.Execute(data.GetDataByState(state), character, waitTime, onComplete, state, voiceDelay);
    }

    private void MurmurNowAndThen(Character character)
    {
        if (soundTween is { IsPlaying: true } || character.StatesAnimData?.GetDataByState(CharactersState.Idle) is not { } idle)
            return;
        soundTween = Tween.After(SoundDelay, Murmur).Loops().EndsWith(character);

        void Murmur()
        {
            if (idle.isRandomSounds)
                idleVoice = $"{idle.stateSounds.RandomObject()}";
            else if (idle.stateSound != StateSoundKeys.None)
                idleVoice = $"{idle.stateSound}";
            if (idleVoice.Length > 0)
                stateExecutor.Say(character, idleVoice);
        }
    }

    private void BeSilent()
    {
        soundTween.Kill();
        soundTween = null;
    }

    private static bool IsAboutHoses(CharactersState state) => state is CharactersState.HosePickUp or CharactersState.HoseInHands or CharactersState.HoseConnected;

    private static bool IsEnd(CharactersState state) =>
        state is CharactersState.SuccessfulFinish or CharactersState.AcidOnFinish or CharactersState.FireOnFinish or CharactersState.UnsuccessfullFinish or CharactersState.Disgust;
}
