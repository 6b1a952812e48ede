using Modules.UiKit;

namespace Kvor.Services;

/// <summary>
/// What the player has won and not yet got. It stands in the save from the moment the result is known,
/// and is paid once: by the screen that shows it, or by the next start.
/// </summary>
public interface IOwedRewards
{
    /// <summary>Notes a reward in the save. The answer is the number by which its screen pays it.</summary>
    int Owe(Reward reward);

    /// <summary>Gives what was noted, or what the screen has made of it, such as coins that a video has tripled. False when nothing is owed under this number any more.</summary>
    bool Pay(int debt, Reward? instead = null, bool select = false);

    /// <summary>For the start of the game: gives all that earlier runs still owe.</summary>
    void PayAll();
}
