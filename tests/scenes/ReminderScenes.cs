using System.Globalization;
using Modules.Notification;

namespace Scenes;

/// <summary>Reminders to play again.</summary>
public sealed class ReminderScenes : SceneBook
{
    /// <summary>A list of reminders to play again: they wait only while the player is away.</summary>
    public IEnumerable<SceneStep> Reminders()
    {
        Sheet.Eye();
        Assets.Load<SceneObject>("Scenes/Reminders")!.Copy();
        Tell();
        yield return Watch("a new day", 0.2f);
        // After the reminders' own manager. In the window one can really leave.
        Application.BackgroundChanged += _ => Tell();
        yield return Do("remind him in a minute", () => Click("Minute"));
        yield return Check("nothing is given to the system while he plays", static () => ScheduledNotifications.All.Count == 0);
        yield return Watch("he goes on", 0.5f);
        yield return Do("take it back", () => Click("None"));
        yield return Watch("he thinks", 0.5f);
        yield return Do("remind him every day for a week", () => Click("Week"));
        yield return Watch("he has enough", 0.5f);
        yield return Do("leave the game", static () => Application.ReportBackground(true));
        yield return Until(
            "seven wait, none of them at night",
            static () => ScheduledNotifications.All is { Count: 7 } all && all.All(static one => one.Time.Hour is >= 10 and < 22)
        );
        yield return Watch("he is away", 1);
        yield return Do("come back", static () => Application.ReportBackground(false));
        yield return Until("nobody reminds him any more", static () => ScheduledNotifications.All.Count == 0);
    }

    private static void Click(string name) => Hand.Click(World.Find(name)!.Get<Button>()!);

    private static void Tell()
    {
        var lines = ScheduledNotifications.All.Select(static one => string.Create(CultureInfo.InvariantCulture, $"{one.Time:d MMMM, HH:mm}\n{one.Title}: {one.Text}"));
        World.Find("List")!.Get<Label>()!.Text = ScheduledNotifications.All.Count == 0 ? "While you play, nobody reminds you." : string.Join('\n', lines);
    }
}
