namespace Kvor.Services;

/// <summary>What happens in the game, in groups. Listeners hear an event inside the call that raises it, in the order in which they subscribed.</summary>
public interface IGameEventService
{
    ResultEvents ResultEvents { get; }
    GalleryEvents GalleryEvents { get; }
    ShopEvents ShopEvents { get; }
    ChestEvents ChestEvents { get; }
    CurrencyEvents CurrencyEvents { get; }
    KeyEvents KeyEvents { get; }
    LevelEvents LevelEvents { get; }
}

public sealed class GameEventService : IGameEventService
{
    public ResultEvents ResultEvents { get; } = new();
    public GalleryEvents GalleryEvents { get; } = new();
    public ShopEvents ShopEvents { get; } = new();
    public ChestEvents ChestEvents { get; } = new();
    public CurrencyEvents CurrencyEvents { get; } = new();
    public KeyEvents KeyEvents { get; } = new();
    public LevelEvents LevelEvents { get; } = new();
}
