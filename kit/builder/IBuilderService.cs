namespace Modules.Builder;

public enum BuilderMode
{
    None = 0,

    /// <summary>Something new is shown, or waits to be built.</summary>
    NewUnlock = 1,

    /// <summary>The player looks around.</summary>
    FreeLook = 2,
}

/// <summary>The way into the town. Whoever has opened it hears <see cref="BuilderEvents.OnExit"/> when the player has left it.</summary>
public interface IBuilderService
{
    IBuilderSettings Settings { get; }

    BuilderEvents Events { get; }

    TrophiesService TrophiesService { get; }

    BuilderDecorEvents DecorEvents { get; }

    BuilderDecorService DecorService { get; }

    BuilderUnlockService UnlockService { get; }

    BuilderMode Mode { get; }

    /// <summary>Before anything is shown.</summary>
    void Initialize(IBuilderSettings data);

    /// <summary>Shows the next new thing. False where there is none.</summary>
    bool TryShowUnlock();

    /// <exception cref="InvalidOperationException">The town is open already.</exception>
    void StartFreeLook(bool keepCameraPosition);

    void HideBuilder();
}
