using Modules.Sound.Catalogue;

namespace Scenes;

/// <summary>Sounds and music.</summary>
public sealed class SoundScenes : SceneBook
{
    /// <summary>All sounds and music of the game. A hand shows it once; then click what you want to hear.</summary>
    public IEnumerable<SceneStep> SoundBoard()
    {
        Sheet.Eye();
        var board = Assets.Load<SceneObject>("Scenes/SoundBoard")!.Copy().Get<SoundBoard>()!;
        yield return Do("unplug a hose", () => Hand.Click(Find<Button>("pop")));
        yield return Until("it is heard", () => board.Count == 1);
        yield return Until("it is over", () => board.Count == 0);

        yield return Do("look at the music", () => Hand.Click(Find<Toggle>("Music")));
        yield return Until("six pieces", () => World.Find("music_bonus") is not null);
        yield return Watch("he reads them", 0.4f);
        yield return Do("the lobby", () => Hand.Click(Find<Button>("music_gameplay")));
        yield return Watch("it plays", 6);
        yield return Do("fade", () => Hand.Click(World.Find("Fade")!.GetBelow<Toggle>()!));
        yield return Do("the lobby ends", () => Hand.Click(Find<Button>("music_gameplay")));
        yield return Do("and the bonus level begins", () => Hand.Click(Find<Button>("music_bonus")));
        yield return Until("both are heard", () => board.Count == 2);
        yield return Until("only one is left", () => board.Count == 1);
        yield return Watch("it plays", 5);

        yield return Do("an advertisement", () => Hand.Click(World.Find("Block")!.GetBelow<Toggle>()!));
        yield return Until("silence", () => !board.Manager.IsMusicEnabled);
        yield return Do("it is over", () => Hand.Click(World.Find("Block")!.GetBelow<Toggle>()!));
        yield return Until("music again", () => board.Manager.IsMusicEnabled);
        yield return Do("stop all", () => Hand.Click(Find<Button>("Stop")));
        yield return Until("nothing plays", () => board.Count == 0);
    }

    /// <summary>Sounds that choose among their recordings: another one each time, in turn, or all together; and music that fades from piece to piece.</summary>
    public IEnumerable<SceneStep> SoundCatalogue()
    {
        var sheet = Sheet.New();
        var manager = Assets.Load<SoundsManager>("Scenes/Catalogue")!.Copy();
        Sheet.Text(sheet, "", new Vector2(0, -350), 60).Owner.Add<HeardSounds>();
        string[] items = ["pops", "steps", "chord", "lobby", "bonus"];
        for (int i = 0; i < items.Length; i++)
        {
            string item = items[i];
            var button = Assets.Load<Button>("Interface/Button")!.Copy(sheet);
            ((CanvasRect)button.Transform).AnchoredPosition = new Vector2(0, 750 - 200 * i);
            button.GetBelow<Label>()!.Text = item;
            button.Clicked += () => _ = item is "lobby" or "bonus" ? SoundsManager.PlayMusic(item) : SoundsManager.Play(item);
        }
        foreach (string item in (string[])["pops", "steps", "chord"])
        {
            yield return Do(item, () => Hand.Click(Hand.FindButton(item)!));
            yield return Until("it is heard", () => SoundsManager.IsPlaying(item));
            yield return Until("it is over", () => !SoundsManager.IsPlaying(item));
        }
        yield return Do("lobby", () => Hand.Click(Hand.FindButton("lobby")!));
        yield return Watch("it fades in", 1);
        yield return Do("bonus", () => Hand.Click(Hand.FindButton("bonus")!));
        yield return Until("one fades out while the other comes", () => !SoundsManager.IsPlaying("lobby") && SoundsManager.IsPlaying("bonus"));
        yield return Do("softer", () => SoundsManager.SetCategoryVolume("Music", 0.3f));
        yield return Until("at once", () => SoundsManager.GetCurrentMusic()!.TotalVolume < 0.3f);

        string folder = Directory.CreateDirectory(Path.Combine(Folders.PersistentData, "sounds")).FullName;
        var wail = Enumerable.Range(0, 30_000).Select(static i => 0.3f * MathF.Sin(i * (0.05f + 0.01f * MathF.Sin(i / 3000f))));
        WaveFile.Write(Path.Combine(folder, "siren.wav"), [.. wail], 1, 44_100);
        manager.StreamingAudioBuffer.StreamingAssetsPath = folder;
        AudioClip? siren = null;
        yield return Do("read a file", () => manager.StreamingAudioBuffer.LoadClip("siren", "StreamingAssets/siren.wav", isStreaming: false, clip => siren = clip));
        yield return Until("it is there", IsRead, 30);
        yield return Do("silence", () => manager.DisableAudio = true);
        yield return Until("the music rests", SoundsManager.IsMusicPaused);
        yield return Do("and goes on", () => manager.DisableAudio = false);
        yield return Until("as before", () => SoundsManager.IsPlaying("bonus"));
        yield return Watch("it plays", 1);
        yield return Do("stop", () => SoundsManager.StopMusic(0.3f));
        yield return Until("nothing is heard", () => SoundsManager.GetPlayingAudioObjects("", includePausedAudio: true).Length == 0);

        bool IsRead()
        {
            // Files are read in real time, which a test's frames outrun.
            if (siren is null)
                Thread.Sleep(5);
            return siren is not null;
        }
    }

    private static T Find<T>(string name)
        where T : class => World.Find(name)!.Get<T>()!;
}
