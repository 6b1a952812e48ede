using Kvor.Services;
using Modules.General;
using Modules.Privacy;
using Modules.UiKit;

namespace Scenes;

/// <summary>Start of the game: the title, and what comes over it.</summary>
public sealed class FirstStartScenes : SceneBook
{
    /// <summary>The first start: a new player answers two questions about terms and data, and plays.</summary>
    public IEnumerable<SceneStep> FirstStart()
    {
        CustomPrefs.DeleteAll();
        Assets.Load<SceneObject>("Scenes/Title")!.Copy();
        return Answer("Terms of Use").Concat(Answer("OK")).Concat(Answer("ACCEPT")).Concat(Answer("Deny")).Concat(Play());
    }

    /// <summary>An impatient player presses the title, and so nothing of the menu that is behind it already.</summary>
    public IEnumerable<SceneStep> ImpatientStart()
    {
        CustomPrefs.DeleteAll();
        CustomPrefs.SetBool("was_privacy_popups_shown", true);
        Preferences.Set(RunsCounterState.RUNS_KEY, 1);
        Assets.Load<SceneObject>("Scenes/Title")!.Copy();
        yield return Until("the menu is there", static () => Hand.FindButton("PLAY", evenOutOfReach: true) is not null, 10);
        yield return Check("the title covers it", static () => TitleScreen.Instance is not null);
        yield return Do("he presses the title", static () => Hand.Click(Hand.FindButton("PLAY", evenOutOfReach: true)!));
        yield return Watch("the title goes", 2);
        yield return Check("the menu waits for him", static () => Hand.FindButton("PLAY") is not null);
    }

    private static IEnumerable<SceneStep> Play()
    {
        yield return Until("the game begins", static () => ServicesHub.Instance.LevelService.InGameScreen is not null, 10);
        yield return Check("his no is kept", static () => ZorlPrivacyManager.Instance is { IsUserConsentAvailable: false, IsPrivacyButtonAvailable: true });
        yield return Watch("he plays", 1);
    }

    private static IEnumerable<SceneStep> Answer(string word)
    {
        yield return Until($"he can say \"{word}\"", () => Find(word) is not null, 10);
        yield return Watch("he reads", 1);
        yield return Do(word, () => Hand.Click(Find(word)!));
    }

    private static Button? Find(string word)
    {
        var dialogs = new List<Dialog>();
        World.All(dialogs);
        var all = new List<Button>();
        dialogs.Find(static one => !one.IsClosing)?.GetBelow(all);
        return all.Find(one => one.GetBelow<Label>()?.Text == word);
    }
}
