using Kvor.Services;
using Modules.General;
using static Quellan.Pipes.BaseConnector;

/// <summary>
/// The stage director of a segment: it brings the people in and plays how they take the outcome.
/// It decides nothing, and it ends nothing: the segment does, in its own time.
/// </summary>
public abstract class BaseLevelController(SegmentStage stage)
{
    protected LevelSegmentBase LevelSegment => stage.Segment;

    protected SegmentCharactersState SegmentCharactersState => stage.People;

    protected CharacterSpawner CharacterSpawner => stage.Spawner;

    protected IPlayerDataService Player => stage.Player;

    protected ISoundsService Sounds => stage.Sounds;

    protected VFXAssetService Effects => stage.Effects;

    /// <summary>What burns, foams or steams on the scene now.</summary>
    protected SceneObject? ActiveEffect { get; set; }

    /// <summary>The latest call that <see cref="DoDelay"/> has promised.</summary>
    protected Tween? DelayedCall { get; private set; }

    /// <summary>Called right after the people have come.</summary>
    public virtual void StartLevel() => Sounds.Play("water_drip");

    /// <param name="liquidType">What arrived; none where it came down on the plumber.</param>
    public virtual void UnsuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace) { }

    public virtual void SuccessfulFinish(LiquidType liquidType, CharacterPlace characterPlace) { }

    /// <summary>The client has what he wished for, or no more, and another outlet is still dry.</summary>
    public virtual void Please(bool isPleased) { }

    /// <summary>The segment ends or begins anew. Whoever has more to put away calls this first.</summary>
    public virtual void Dispose() => DelayedCall.Kill();

    public virtual void CreateCharacters(CharacterPlace plumberSpawnPoint, CharacterPlace girlSpawnPoint) { }

    protected static string? GetRandomSound(List<string> list) => list.RandomObject();

    /// <summary>The last drops of the running effect still fall.</summary>
    protected void StopEffects(float delay)
    {
        if (ActiveEffect is { } effect)
            Tween.After(delay, () => effect.OrNone()?.GetBelow<ParticleEffect>()?.Stop()).EndsWith(LevelSegment);
    }

    /// <summary>On real time. Only the latest of several is called off when the scene ends early.</summary>
    protected void DoDelay(float delayTime, Action? onComplete) =>
        DelayedCall = Tween.After(delayTime, () => onComplete?.Invoke()).EndsWith(LevelSegment);
}
