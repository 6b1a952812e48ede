namespace Scenes;

/// <summary>How things begin and end, told by the things themselves.</summary>
public sealed class LifeScenes : SceneBook
{
    /// <summary>A parent and a child report each callback in the order in which it comes.</summary>
    public IEnumerable<SceneStep> Lifecycle()
    {
        var story = new List<string>();
        var parent = new SceneObject("parent") { IsActive = false };
        var child = new SceneObject("child", parent.Transform);
        foreach (var one in new[] { parent, child })
            one.Add<Teller>().Story = story;

        yield return Do("switch the parent on", () => parent.IsActive = true);
        yield return Check("both are created before either is enabled", () => Ends(story, "parent created", "child created", "parent enabled", "child enabled"));
        yield return Until("they start before their first update", () => Ends(story, "parent started", "child started", "parent update", "child update"), 1);
        yield return Do("destroy the parent", () => parent.Destroy());
        yield return Until("both end when the frame does", () => Ends(story, "parent disabled", "child disabled", "parent destroyed", "child destroyed"), 1);
    }

    private static bool Ends(List<string> story, params string[] last) => story.TakeLast(last.Length).SequenceEqual(last);

    private sealed class Teller : Component
    {
        private bool hasUpdated;

        public List<string>? Story { get; set; }

        protected override void Created() => Tell("created");

        protected override void Enabled() => Tell("enabled");

        protected override void Started() => Tell("started");

        protected override void Update()
        {
            if (!hasUpdated)
                Tell("update");
            hasUpdated = true;
        }

        protected override void Disabled() => Tell("disabled");

        protected override void Destroyed() => Tell("destroyed");

        private void Tell(string what) => Story?.Add($"{Owner.Name} {what}");
    }
}
