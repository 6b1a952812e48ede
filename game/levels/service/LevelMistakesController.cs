using Kvor.Services;

namespace Quellan.Game;

/// <summary>Counts the lost segments of a level: the fewer, the more stars.</summary>
public sealed class LevelMistakesController(LevelsData levelsData)
{
    public int mistakes;

    public void AddMistake(bool isWin)
    {
        if (!isWin)
            mistakes++;
    }

    public int GetStarsCountForLevel() =>
        mistakes == levelsData.MistakesForThreeStars ? ResultService.MaxStars
        : mistakes < levelsData.MistakesForOneStar ? 2
        : 1;
}
