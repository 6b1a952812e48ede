namespace Scenes;

/// <summary>Sounds and music.</summary>
public sealed class SoundScenes : SceneBook
{
    /// <summary>Every key by group, with the switches of the manager. A hand shows it once; then it is yours.</summary>
    public IEnumerable<SceneStep> SoundBoard()
    {
        Sheet.Eye();
        var board = Assets.Load<SceneObject>("Scenes/SoundBoard")!.Copy().Get<SoundBoard>()!;
        yield return Do("unplug a hose", () => Hand.Click(Find<Button>("pop")));
        yield return Until("it is heard", () => board.Count == 1);
        yield return Until("it is over", () => board.Count == 0);

        yield return Do("look at the music", () => Hand.Click(Find<Toggle>("Music")));
        yield return Until("six pieces", () => World.Find("music_bonus") is not null);
        yield return Do("the lobby", () => Hand.Click(Find<Button>("music_gameplay")));
        yield return Watch("it plays", 6);
        yield return Do("fade", () => Hand.Click(World.Find("Fade")!.GetBelow<Toggle>()!));
        yield return Do("the lobby ends", () => Hand.Click(Find<Button>("music_gameplay")));
        yield return Do("and the bonus level begins", () => Hand.Click(Find<Button>("music_bonus")));
        yield return Until("only one is left", () => board.Count == 1);
        yield return Watch("it plays", 5);

        yield return Do("an advertisement", () => Hand.Click(World.Find("Block")!.GetBelow<Toggle>()!));
        yield return Until("silence", () => !board.Manager.IsMusicEnabled);
        yield return Do("it is over", () => Hand.Click(World.Find("Block")!.GetBelow<Toggle>()!));
        yield return Until("music again", () => board.Manager.IsMusicEnabled);
        yield return Do("stop all", () => Hand.Click(Find<Button>("Stop")));
        yield return Until("nothing plays", () => board.Count == 0);
    }

    private static T Find<T>(string name)
        where T : class => World.Find(name)!.Get<T>()!;
}
