using Kvor.Services;
using Quellan.Game;

namespace Scenes;

/// <summary>
/// The way round the game as players go it: whatever segment is there is played, what is given is taken, and on to the next level.
/// Every second film that is offered is seen; the others are refused.
/// </summary>
public static class PlayersRound
{
    /// <summary>Whoever adds a screen that players meet adds the word on its button.</summary>
    private static readonly string[] words = ["ACCEPT", "Action", "CONTINUE", "Continue", "Free", "Free spin", "GREAT!", "No thanks", "Chest", "PLAY", "Close"];

    private static LevelSegmentBase? Segment => ServicesHub.Instance.LevelService.ActiveLevel?.ActiveSegment;

    /// <param name="solve">What to do in each segment until it is won.</param>
    /// <param name="lastLevel">After it, the round ends in the menu.</param>
    public static IEnumerable<SceneStep> Go(Func<IEnumerable<SceneStep>> solve, int lastLevel = int.MaxValue)
    {
        int offers = 0;
        LevelSegmentBase? solved = null;
        while (true)
        {
            string? word = null;
            yield return new SceneStep("there is something to do", Until: IsSomethingThere, Seconds: 20);
            if (word == "PLAY" && ServicesHub.Instance.PlayerDataService.CurrentLevel > lastLevel)
                yield break;
            if (word == "No thanks" && Hand.FindFilmButton() is { } film && ++offers % 2 == 0)
            {
                yield return new SceneStep("see a film", Act: () => Hand.Click(film));
                foreach (var step in Hand.SeeFilm())
                    yield return step;
                yield return new SceneStep("it answers", Seconds: 1);
                continue;
            }
            if (word is not null)
            {
                yield return new SceneStep(word, Act: () => Hand.Click(Hand.FindButton(word)!));
                yield return new SceneStep("it answers", Seconds: 1);
                continue;
            }
            solved = Segment;
            foreach (var step in solve())
                yield return step;

            bool IsSomethingThere()
            {
                // The game is read behind its title, and that takes its time on any clock.
                if (GameManager.InstanceIfExist is null)
                    Thread.Sleep(10);
                word = words.FirstOrDefault(static one => Hand.FindButton(one) is not null);
                return word is not null || (Segment is not null && Segment != solved);
            }
        }
    }
}
