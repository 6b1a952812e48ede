namespace Kvor.Services;

public interface IRateUsService
{
    /// <summary>Asks the player for a rating, once, and not before they know the game. True when the question was opened.</summary>
    bool TryShowRateUs();
}
