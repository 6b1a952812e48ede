using Modules.General;
using Modules.Sound;

namespace Tests.Game;

/// <summary>With ears, and the game's own catalogue of sounds.</summary>
public abstract class HearingTest : EngineTest
{
    private readonly List<AudioSource> sources = [];
    private SoundManager? manager;

    protected void Open()
    {
        manager = Assets.Load<SoundManager>("Prefabs/Sound/SoundManager")!.Copy();
        Services.CreateServiceSingleton<ISoundManager, SoundManager>(manager);
    }

    /// <param name="key">Begins to sound meanwhile; nothing does where it is null.</param>
    protected void Hears(string? key, Action happens)
    {
        if (manager is null)
            Open();
        World.All(sources);
        var before = sources.ToHashSet();
        happens();
        World.All(sources);
        var heard = sources.Where(source => !before.Contains(source)).Select(static source => source.Clip).ToList();
        Assert.Equal(key is null ? [] : [manager!.Catalogue[key].LoadReferencedClip()], heard);
    }
}
