using Modules.Corvex.Ioc;
using Modules.General;

namespace Modules.Sound;

/// <summary>
/// Plays the sounds of the catalogue by key, each on a copy of one template. What is stopped, pushed out by a limit or heard to its end
/// leaves in the manager's next frame, with its finish callback.
/// </summary>
[InitQueueService(21, typeof(ISoundManager))]
public partial class SoundManager : SingletonComponent<SoundManager>, ISoundManager, IInitializableService
{
    [Authored] private bool silenceNoSoundExceptions;
    [Authored] private Dictionary<string, SoundConfig> soundConfigs = [];
    [Authored] private AudioSourceWrapper? audioSourceWrapperTemplate;
    [Authored] private int maxSoundsCount = 10;
    [Authored] private Dictionary<string, int> soundsLimiter = [];

    // In the order in which they were started, as are those of each key.
    private readonly List<AudioSourceWrapper> activeSounds = [];
    private readonly List<AudioSourceWrapper> soundsToRemove = [];
    private readonly Dictionary<string, List<AudioSourceWrapper>> activeSoundsByKey = [];
    private IStatisticsManager? statisticsService;

    protected virtual IStatisticsManager? StatisticsService => statisticsService ??= Services.GetService<IStatisticsManager>();

    public void InitializeService(IServiceContainer container, Action onComplete, Action<IInitializableService, InitializationStatus> onError)
    {
        ReadSwitches();
        onComplete();
        MainThread.Post(() => _ = PreloadSoundConfigs());
    }

    protected override void Created()
    {
        base.Created();
        ReadSwitches();
    }

    protected override void Update()
    {
        bool isAnyGone = false;
        for (int i = 0; i < activeSounds.Count; i++)
        {
            var sound = activeSounds[i];
            if (!sound.Exists() || !sound.IsValid)
            {
                isAnyGone = true;
                continue;
            }
            sound.CustomUpdate(Time.Frame);
            if (sound.IsDone)
                soundsToRemove.Add(sound);
        }
        // A callback may stop other sounds: they are part of this pass.
        for (int i = 0; i < soundsToRemove.Count; i++)
        {
            var sound = soundsToRemove[i];
            if (!sound.Exists() || !activeSounds.Remove(sound))
                continue;
            // One that fails must not keep the other sounds from leaving.
            sound.FinishPlayCallback.Raise(sound, this);
            sound.Owner.Destroy();
        }
        if (isAnyGone)
            activeSounds.RemoveAll(static sound => !sound.Exists() || !sound.IsValid);
        soundsToRemove.Clear();
    }

    /// <summary>Loads what is marked for it in the background, and has it ready to be heard. One after the other: the game loads other things at this moment.</summary>
    protected virtual async Task PreloadSoundConfigs()
    {
        foreach (var config in soundConfigs.Values.Where(static config => config.ShouldUsePreload).ToList())
        {
            var clip = await config.LoadReferencedClipAsync();
            if (Mixer.HasOutput)
                clip?.Prepare();
        }
    }

    private void ReadSwitches()
    {
        IsSoundEnabled = StatisticsService?.IsSoundEnabled ?? true;
        IsMusicEnabled = StatisticsService?.IsMusicEnabled ?? true;
    }
}
