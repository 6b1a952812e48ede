using Kvor.Services;
using Modules.General;
using Modules.UiKit;
using Quellan.Data;
using Quellan.Game;

/// <summary>Where all find the scene's roots and cameras, the music and the flow of screens.</summary>
public sealed class GameManager : SingletonComponent<GameManager>
{
    [Authored] private Transform gameRoot;
    [Authored] private Canvas? guiRoot;
    [Authored] private Canvas? lateGuiRoot;
    [Authored] private Camera gameCamera;
    [Authored] private Camera? guiCamera;
    [Authored] private SceneObject? gameLight;

    /// <summary>Parent of the level, the lobby and loose effects.</summary>
    public Transform GameRoot => gameRoot;

    public Canvas? GuiRoot => guiRoot;

    /// <summary>Drawn above all else of the interface.</summary>
    public Canvas? LateGuiRoot => lateGuiRoot;

    /// <summary>Shows the world; fingers are translated into the world through it.</summary>
    public Camera GameCamera => gameCamera;

    public Camera? GuiCamera => guiCamera;

    public SceneObject? GameLight => gameLight;

    /// <summary>The values that remote tests may change.</summary>
    public AbTestData AbTestData { get; set; } = new();

    /// <summary>Decides which screen comes next. None in a scene that shows one thing only.</summary>
    public ISequencer? Sequencer { get; set; }

    public SequencerListener? SequencerListener { get; set; }

    /// <summary>A level has been started in this run.</summary>
    public bool WasGameStarted { get; set; }

    internal GameMusic? Music { get; set; }

    public void SetMusic(MusicState musicState) => Music?.Set(musicState);
}
