/// <summary>A figure of the game, from hat to boots: it moves, looks to a side, and has feelings.</summary>
public sealed class Character : Component
{
    private const string EmotionSequenceId = "emotion_character";

    /// <summary>From his feet to his hat, and from his middle to either hand.</summary>
    private const float Height = 8;
    private const float Reach = 1.9f;

    private static readonly Quaternion toViewer = Angles.Look(-Vector3.UnitZ);

    /// <summary>All that hops and squashes; the shadow stays on the ground.</summary>
    [Authored] private Transform? meshRoot;

    [Authored] private CharacterAnimationController characterAnimationController;
    [Authored] private CharacterEmotionsController? characterEmotionController;
    [Authored] private CharacterType type;
    [Authored] private Transform headRoot;
    [Authored] private CharacterAnimationData? statesAnimData;
    [Authored] private CharacterLobbyData? lobbyAnimData;

    /// <summary>In seconds.</summary>
    [field: Authored] public float ScaleDownDuration { get; } = 0.3f;

    /// <summary>What he carries with him, for whoever wants to play it.</summary>
    [field: Authored] public List<CharacterEffect> Effects { get; } = [];

    /// <summary>By these one would know him anywhere.</summary>
    [field: Authored] public List<Transform> Worn { get; } = [];

    /// <summary>What he does in each state.</summary>
    public CharacterAnimationData? StatesAnimData => statesAnimData;

    /// <summary>What he does in the lobby; nothing for those who never stand there.</summary>
    public CharacterLobbyData? LobbyData => lobbyAnimData;

    /// <summary>What he was last asked to do.</summary>
    public AnimTrigger LastState { get; private set; }

    public SpawnSide Side { get; private set; }

    public CharacterType CharacterType { get; private set; }

    public Transform HeadRoot => headRoot;

    internal CharacterType AuthoredType => type;

    protected override void Created() => Initialize(type);

    protected override void Enabled() => TurnHead();

    protected override void LateUpdate() => TurnHead();

    public void Initialize(CharacterType characterType)
    {
        CharacterType = characterType;
        characterAnimationController.Initialize();
    }

    public void SetCharacterAnim(AnimTrigger stateType)
    {
        LastState = stateType;
        characterAnimationController.RunAnimation(stateType);
    }

    public void SetCharacterEmotion(EmotionType emotionType)
    {
        if (characterEmotionController.Exists())
            characterEmotionController.ShowEmotion(emotionType);
    }

    /// <summary>A figure that looks to the left is mirrored as a whole, but for its head.</summary>
    public void SetSide(SpawnSide spawnSide)
    {
        Side = spawnSide;
        if (spawnSide is not (SpawnSide.Left or SpawnSide.Right))
            return;
        Transform.LocalScale = new Vector3(spawnSide == SpawnSide.Left ? -1 : 1, 1, 1);
        headRoot.LocalScale = new Vector3(-1, 1, 1);
    }

    /// <summary>Whether the finger is on him, not beside him.</summary>
    public bool IsTouched(PointerEvent pointer)
    {
        var place = Transform.PointToLocal(GameManager.Instance!.GameCamera.ScreenToWorld(pointer.Position.WithZ(0)));
        return place.Y is > 0 and < Height && MathF.Abs(place.X) < Reach;
    }

    /// <summary>Puts whatever a feeling still moves to its end.</summary>
    public void SkipEmotion()
    {
        Tweens.Complete(EmotionSequenceId);
        Tweens.Kill(EmotionSequenceId);
    }

    /// <summary>The face looks at the viewer, whatever the body does.</summary>
    private void TurnHead() => headRoot.Rotation = toViewer;
}
