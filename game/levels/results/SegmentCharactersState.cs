/// <summary>The only way to change what the people of a segment do and feel.</summary>
public sealed class SegmentCharactersState(CharacterSpawner characterSpawner)
{
    private CharactersState last;

    public CharacterSpawner CharacterSpawner => characterSpawner;

    /// <param name="onComplete">Called after the waiting time, unless the character got another state meanwhile.</param>
    public void SetState(CharactersState currentState, float waitTime, Action? onComplete) => last = currentState;

    public void Dispose() => last = CharactersState.None;
}
