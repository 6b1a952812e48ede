using static Quellan.Pipes.BaseConnector;

/// <summary>
/// The stage director of a segment: it brings the people in and plays how they take the outcome. It decides nothing.
/// </summary>
public abstract class BaseLevelController(
    LevelSegmentBase levelSegment,
    SegmentCharactersState segmentCharactersState,
    CharacterSpawner characterSpawner
)
{
    protected LevelSegmentBase LevelSegment => levelSegment;

    protected SegmentCharactersState SegmentCharactersState => segmentCharactersState;

    protected CharacterSpawner CharacterSpawner => characterSpawner;

    public virtual void StartLevel() { }

    public virtual void UnsuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace) { }

    public virtual void SuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace) { }

    public virtual void Dispose() { }

    public virtual void CreateCharacters(CharacterPlace plumberSpawnPoint, CharacterPlace girlSpawnPoint) { }
}
