using Modules.General;
using Modules.Sound;

namespace Scenes;

/// <summary>Plays every key of the catalogue on a click. A second click stops a loop.</summary>
internal sealed class SoundBoard : Component
{
    [Authored] private ToggleGroup groups;
    [Authored] private Transform keys;
    [Authored] private Label told;
    [Authored] private Button stop;

    private const string Reason = "sound board";
    private const float FadeSeconds = 1;

    private readonly Dictionary<string, SceneObject> lamps = [];
    private readonly Dictionary<string, IAudioSourceWrapper> playing = [];
    private SoundManager? manager;
    private bool fades;
    private int count;

    public SoundManager Manager => manager ??= Assets.Load<SoundManager>("Prefabs/Sound/SoundManager")!.Copy();

    /// <summary>Sounds that play or pause now.</summary>
    public int Count => count;

    protected override void Created()
    {
        var tab = Assets.Load<SceneObject>("Scenes/Parts/Tab")!;
        foreach (var (name, group) in Assets.Load<SoundKeys>()!.Groups)
        {
            var toggle = tab.Copy(groups.Transform).Get<Toggle>()!;
            toggle.Owner.Name = name;
            var title = toggle.GetBelow<Label>()!;
            (title.Text, title.Size) = (name.ToUpperInvariant(), 34);
            toggle.Group = groups;
            toggle.Changed += isOn =>
            {
                if (isOn)
                    Show(group);
            };
            toggle.IsOn |= name == "Hoses";
        }
        Switch("Effects", on => Manager.IsSoundEnabled = on);
        Switch("Tunes", on => Manager.IsMusicEnabled = on);
        Switch("Fade", on => fades = on);
        Switch("Block", on => Manager.SetBlocked(on, Reason));
        Switch("Pause", on =>
        {
            if (on)
                Manager.PauseAll(Reason);
            else
                Manager.UnpauseAll(Reason);
        });
        stop.Clicked += Manager.StopAll;
    }

    public void Click(string key)
    {
        if (playing.TryGetValue(key, out var sound) && sound.Loop)
        {
            if (fades)
                Manager.StopSoundWithFade(sound, FadeSeconds, null);
            else
                Manager.Stop(sound);
            return;
        }
        var played = Manager.Play(key, Finish)!;
        if (fades)
            Manager.PlaySoundWithFade(played, 1, FadeSeconds, null);
        playing[key] = played;
        count++;
        Light(key);
        Tell($"{key}, {played.Source.Clip!.Length:0.00} s");
    }

    private void Finish(IAudioSourceWrapper sound)
    {
        count--;
        Tell("");
        foreach (var (key, last) in playing)
            if (last == sound)
            {
                playing.Remove(key);
                Light(key);
                return;
            }
    }

    private void Show(IEnumerable<string> group)
    {
        for (int i = keys.ChildCount - 1; i >= 0; i--)
            keys.Child(i).Owner.DestroyNow();
        lamps.Clear();
        var cell = Assets.Load<SceneObject>("Scenes/Parts/SoundKey")!;
        foreach (string key in group)
        {
            var button = cell.Copy(keys).Get<Button>()!;
            button.Owner.Name = key;
            button.GetBelow<Label>()!.Text = key;
            button.Clicked += () => Click(key);
            lamps[key] = button.Transform.Child(0).Owner;
            Light(key);
        }
    }

    private void Tell(string news) => told.Text = $"{count} {(count == 1 ? "plays" : "play")}   {news}";

    private void Light(string key)
    {
        if (lamps.TryGetValue(key, out var lamp))
            lamp.IsActive = playing.ContainsKey(key);
    }

    private void Switch(string name, Action<bool> change) => World.Find(name)!.GetBelow<Toggle>()!.Changed += change;
}
