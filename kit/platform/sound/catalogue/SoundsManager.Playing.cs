using Modules.General;

namespace Modules.Sound.Catalogue;

// From a name to what is heard.
public sealed partial class SoundsManager
{
    private const string NoListener = "No AudioListener found in the scene";

    public static SoundObject? Play(string audioID) => Here() is { } place ? Instance?.Play(audioID, place, null) : null;

    public static SoundObject? Play(string audioID, Transform? parentObj) => parentObj is null ? Play(audioID) : Instance?.Play(audioID, parentObj.Position, parentObj);

    public static SoundObject? Play(string audioID, Vector3 pos) => Instance?.Play(audioID, pos, null);

    /// <param name="volume">The catalogue alone says how loud it is.</param>
    public static SoundObject? Play(string audioID, Vector3 worldPosition, Transform? parentObj, float volume) => Instance?.Play(audioID, worldPosition, parentObj);

    /// <summary>Null where it is not in the catalogue, or may not be heard now.</summary>
    public SoundObject? Play(string audioID, Vector3 worldPosition, Transform? parentObj)
    {
        if (audioDisabled)
            return null;
        if (GetAudioItem(audioID) is not { } item)
        {
            CustomDebug.LogWarning($"Audio item with name '{audioID}' does not exist");
            return null;
        }
        if (item.LastPlayedTime > 0 && PlayerTime < item.LastPlayedTime + item.MinTimeBetweenPlays || !MakeRoom(item))
            return null;
        if (item.SubItemPickMode != SoundPickSubItemMode.Simultaneously)
            return PlayAudioItem(item, worldPosition, parentObj);
        item.ResetLastChosen();
        var first = PlayAudioItem(item, worldPosition, parentObj);
        PlayOthers(item, worldPosition, parentObj, item.SubItems.Length - 1);
        return first;
    }

    private static Vector3? Here()
    {
        if (GetCurrentAudioListener() is { } listener)
            return listener.Transform.Position + listener.Transform.Forward;
        CustomDebug.LogWarning(NoListener);
        return null;
    }

    /// <summary>False where the item is heard often enough, and none of them ends for a new one.</summary>
    private static bool MakeRoom(SoundItem item)
    {
        var playing = GetPlayingAudioObjects(item.Name, includePausedAudio: false);
        if (item.MaxInstanceCount <= 0 || playing.Length < item.MaxInstanceCount)
            return true;
        if (item.SkipWhenExeeded)
            return false;
        var oldest = playing.MinBy(static sound => sound.StartPlayingTime)!;
        oldest.Stop(oldest.SubItem?.FadeOut ?? 0);
        return true;
    }

    private void PlayOthers(SoundItem item, Vector3 place, Transform? parent, int count)
    {
        for (int i = 0; i < count; i++)
        {
            if (item.DelayBetweenSubItemsInSequence < 0)
            {
                PlayAudioItem(item, place, parent);
                continue;
            }
            Tween
                .After(
                    (i + 1) * item.DelayBetweenSubItemsInSequence,
                    () =>
                    {
                        if (parent is null || parent.Exists())
                            PlayAudioItem(item, place, parent);
                    }
                )
                .Unscaled(false)
                .EndsWith(this);
        }
    }

    private SoundObject? PlayAudioItem(SoundItem item, Vector3 place, Transform? parent)
    {
        if (item.ChooseSubItems(item.SubItemPickMode) is not { } chosen)
            return null;
        item.LastPlayedTime = PlayerTime;
        SoundObject? last = null;
        foreach (var subItem in chosen)
            last = PlayAudioSubItem(item.Category!, item, subItem, place, parent);
        return last;
    }

    private SoundObject? PlayAudioSubItem(SoundsCategory category, SoundItem item, SoundSubItem subItem, Vector3 place, Transform? parent)
    {
        var template = subItem.SubItemType switch
        {
            SoundClipType.Clip => SimpleSoundTemplate,
            SoundClipType.StreamingClip => StreamingSoundTemplate,
            SoundClipType.Native => NativeSoundTemplate,
            _ => null,
        };
        if (template is null)
        {
            CustomDebug.LogError($"{category.Name}: {item.Name} has no template for {subItem.SubItemType}: {subItem.Clipref?.FullPath}");
            return null;
        }
        float volume = subItem.RandomVolume == 0 ? subItem.Volume : Math.Clamp(subItem.Volume + Chance.Between(-subItem.RandomVolume, subItem.RandomVolume), 0, 1);
        float master = Volume * category.VolumeTotal * item.Volume;
        if (!PlayWithZeroVolume && volume * master <= 0)
            return null;

        var owner = ObjectPoolController.Instantiate(template, place, Quaternion.Identity);
        if (!item.DestroyOnLoad)
            owner.SurviveSceneChanges();
        owner.Transform.SetParent(parent.OrNone() ?? Transform);
        owner.Name = "SoundObject:" + subItem.Name;
        var sound = owner.Get<SoundObject>()!;
        sound.Renew();
        sound.SubItem = subItem;
        if ((item.SoundSettingsOverride ?? category.SoundSettingsOverride ?? SoundSettings) is { } settings)
            sound.ApplySettings(settings);
        if (item.OverrideAudioSourceSettings)
            (sound.MinDistance, sound.MaxDistance) = (item.AudioSource_MinDistance, item.AudioSource_MaxDistance);
        (sound.Volume, sound.MasterVolume) = (volume, master);
        (sound.Loop, sound.Pan, sound.Pitch) = (item.Loop == SoundLoopMode.LoopSubitem, subItem.Pan2D, subItem.GetPitch());
        sound.Play((subItem.RandomDelay > 0 ? Chance.Between(0, subItem.RandomDelay) : 0) + subItem.Delay + item.Delay, subItem.FadeIn);
        return sound;
    }
}
