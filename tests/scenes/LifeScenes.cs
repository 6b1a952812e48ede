namespace Scenes;

/// <summary>Objects of the engine: how they begin and end.</summary>
public sealed class LifeScenes : SceneBook
{
    /// <summary>A parent and its child write down each callback in the order in which it comes.</summary>
    public IEnumerable<SceneStep> Lifecycle()
    {
        var sheet = Sheet.New();
        var story = new List<string>();
        var parent = new SceneObject("parent") { IsActive = false };
        var child = new SceneObject("child", parent.Transform);
        foreach (var one in new[] { parent, child })
            one.Add<Teller>().Tell = line => Write(sheet, story, line);

        yield return Do("switch the parent on", () => parent.IsActive = true);
        yield return Check("both are created before either is enabled", () =>
            Ends(story, "parent created", "child created", "parent enabled", "child enabled")
        );
        yield return Until(
            "they start before their first update",
            () => Ends(story, "parent started", "child started", "parent update", "child update"),
            1
        );
        yield return Do("destroy the parent", () => parent.Destroy());
        yield return Until(
            "both end when the frame does",
            () => Ends(story, "parent disabled", "child disabled", "parent destroyed", "child destroyed"),
            1
        );
    }

    /// <summary>What the parent says stands on the left, what the child says on the right.</summary>
    private static void Write(CanvasRect sheet, List<string> story, string line)
    {
        bool isParent = line.StartsWith("parent", StringComparison.Ordinal);
        var plate = new Plate(isParent ? Color.Parse("#FFF1DC") : Color.Parse("#FFC42E"), 30, 8, 5, gloss: false);
        var row = Sheet.Picture(sheet, plate, new Vector2(isParent ? -180 : 180, 800 - 125 * story.Count), new Vector2(520, 95));
        Sheet.Text(row, line, default, 44);
        row.LocalScale = default;
        row.ScaleTo(1, 0.3f, Ease.OutBack).Delayed(story.Count % 4 * 0.1f);
        story.Add(line);
    }

    private static bool Ends(List<string> story, params string[] last) => story.TakeLast(last.Length).SequenceEqual(last);

    private sealed class Teller : Component
    {
        private bool hasUpdated;

        public Action<string>? Tell { get; set; }

        protected override void Created() => Say("created");

        protected override void Enabled() => Say("enabled");

        protected override void Started() => Say("started");

        protected override void Update()
        {
            if (!hasUpdated)
                Say("update");
            hasUpdated = true;
        }

        protected override void Disabled() => Say("disabled");

        protected override void Destroyed() => Say("destroyed");

        private void Say(string what) => Tell?.Invoke($"{Owner.Name} {what}");
    }
}
