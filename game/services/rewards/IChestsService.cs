namespace Kvor.Services;

/// <summary>What chests hold.</summary>
public interface IChestsService
{
    NineChests NineChests { get; }

    SingleChest SingleChest { get; }
}

/// <inheritdoc/>
public sealed class ChestsServiceImpl(IPrefsService prefsService, IShopService shopService) : IChestsService
{
    public NineChests NineChests { get; } = new(prefsService, shopService);

    public SingleChest SingleChest { get; } = new(prefsService, shopService);
}
