using Kvor.Services;
using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

/// <summary>One scene of a level: a puzzle and the people who wait for its outcome. The root of every segment carries one.</summary>
public partial class LevelSegmentBase : Component, ISegment
{
    [Service] private ILevelService levels;
    [Service] private IPlayerDataService player;
    [Service] private ISoundsService sounds;
    [Service] private IAssetServices assets;

    /// <summary>Where the liquid enters. A funnel may fill it in later.</summary>
    [Authored] protected BaseConnector? firstConnector;

    [Authored] protected bool isThreeCharactersSegment;

    /// <summary>No room, no client: the plumber is alone.</summary>
    [Authored] protected bool isRoomless;

    [Authored] protected float cameraOrthosize = 20;
    [Authored] protected Transform? tutorialTextRoot;
    [Authored] protected CharacterPlace plumberSpawnPoint;
    [Authored] protected CharacterPlace girlSpawnPoint;

    /// <summary>For the pig.</summary>
    [Authored] protected CharacterPlace thirdSpawnPoint;

    private bool isPlumberFail;

    /// <summary>The outcome is decided. It may come more than once, as more liquid arrives.</summary>
    public event Action? OnComplete;

    /// <summary>The report shows the plumber instead of the room.</summary>
    public virtual bool CanApplyPlumberZoom { get; set; }

    public virtual bool IsPlumberFail
    {
        get => isPlumberFail;
        set => isPlumberFail = value;
    }

    /// <summary>Where the liquid enters, as of now.</summary>
    public BaseConnector? FirstConnector => firstConnector;

    /// <summary>Liquid on its way: all eyes follow it.</summary>
    public virtual Vector3? LiquidFront => null;

    public bool WasSegmentCompletedSuccessfully { get; set; }

    public bool IsRoomless => isRoomless;

    public float CameraOrthosize => cameraOrthosize;

    public Transform? TutorialTextRoot => tutorialTextRoot;

    public Transform PlumberTransform => plumberSpawnPoint.spawnPoint;

    public Transform GirlTransform => girlSpawnPoint.spawnPoint;

    public CharacterPlace PlumberCharacterPlace => plumberSpawnPoint;

    public CharacterPlace GirlCharacterPlace => girlSpawnPoint;

    public CharacterPlace ThirdCharacterPlace => thirdSpawnPoint;

    public LevelService.LevelCacheInfo CurrentCacheInfo { get; private set; }

    public SegmentCharactersState? SegmentCharactersState { get; private set; }

    public BaseLevelController? LevelResultsController { get; protected set; }

    protected CharacterSpawner? CharacterSpawner { get; private set; }

    /// <summary>For the scene that begins now.</summary>
    public SegmentStage Stage => new(this, SegmentCharactersState!, CharacterSpawner!, player, sounds, assets.VFXService);

    public virtual void Initialize()
    {
        InitCharacters();
        CurrentCacheInfo = ((LevelService)levels).CurrentCacheInfo;
    }

    public virtual void Complete(bool isSuccessfullyCompleted, LiquidType liquidType)
    {
        WasSegmentCompletedSuccessfully = isSuccessfullyCompleted;
        // Nobody shows how any more: it is over, and all look at the people.
        TapHint.EndAll(this);
        OnComplete.Raise(this);
    }

    /// <summary>The player may begin: show him how, where he needs it.</summary>
    public virtual void UpdateTutorials()
    {
        var valves = new List<ValveHandler>();
        GetBelow(valves);
        foreach (var valve in valves)
            valve.TryShowTutorial();
        var sticks = new List<PinStickHandler>();
        GetBelow(sticks);
        foreach (var stick in sticks)
            stick.TryShowTutorial();
    }

    /// <summary>The player tries again.</summary>
    public virtual void ResetSegment()
    {
        DisposeCharacters();
        InitCharacters();
    }

    public virtual void DisposeSegment() => DisposeCharacters();

    public void SetCharacters(CharactersState state, Action? onComplete = null) => SegmentCharactersState?.SetState(state, 2, onComplete);

    public void InitCharacters()
    {
        CharacterSpawner = new CharacterSpawner();
        SegmentCharactersState = new SegmentCharactersState(CharacterSpawner, sounds);
    }

    public void DisposeCharacters()
    {
        SegmentCharactersState?.Dispose();
        CharacterSpawner?.Dispose();
        (SegmentCharactersState, CharacterSpawner) = (null, null);
    }

    public void UaSetTheme(ThemeType type)
    {
        var themed = new List<ThemeInfluencedObject>();
        GetBelow(themed);
        foreach (var one in themed)
            one.SetThemeValues(type);
    }
}
