using Modules.General;
using Modules.UiKit;
using Quellan.Game;

/// <summary>Where the rest of the game finds the scene's roots and cameras.</summary>
public sealed class GameManager : SingletonComponent<GameManager>
{
    [Authored]
    private Transform gameRoot;

    [Authored]
    private Canvas? guiRoot;

    [Authored]
    private Camera gameCamera;

    /// <summary>Parent of the level, the lobby and loose effects.</summary>
    public Transform GameRoot => gameRoot;

    public Canvas? GuiRoot => guiRoot;

    /// <summary>Shows the world; fingers are translated into the world through it.</summary>
    public Camera GameCamera => gameCamera;

    /// <summary>Decides which screen comes next. None in a scene that shows one thing only.</summary>
    public ISequencer? Sequencer { get; set; }

    /// <summary>The screen over the running level, where there is one.</summary>
    public IInGameScreen? InGameScreen { get; set; }

    /// <summary>A level has been started in this run.</summary>
    public bool WasGameStarted { get; set; }
}
