using Modules.General;

namespace Modules.Sound.Catalogue;

public enum SoundLoopMode
{
    DoNotLoop = 0,
    LoopSubitem = 1,

    /// <summary>As <see cref="DoNotLoop"/>.</summary>
    LoopSequence = 2,
}

/// <summary>Which of its recordings an item plays.</summary>
public enum SoundPickSubItemMode
{
    /// <summary>None, where there are several.</summary>
    Disabled = 0,
    Random = 1,
    RandomNotSameTwice = 2,
    Sequence = 3,
    Simultaneously = 4,
}

/// <summary>How a recording is played.</summary>
public enum SoundClipType
{
    Unknown = 0,
    Clip = 1,
    StreamingClip = 2,
    Native = 3,
}

/// <summary>Something that can be heard, by its name, with one or several recordings.</summary>
public sealed class SoundItem
{
    public const float MIN_TIME_BETWEEN_PLAY_CALLS = 0.05f;

    public string Name { get; set; } = "";
    public SoundLoopMode Loop { get; set; }

    /// <summary>Catalogues may have it; nothing reads it.</summary>
    public int LoopSequenceCount { get; set; }

    /// <summary>Off: it is heard on while scenes change.</summary>
    public bool DestroyOnLoad { get; set; } = true;

    public float Volume { get; set; } = 1;
    public SoundPickSubItemMode SubItemPickMode { get; set; } = SoundPickSubItemMode.RandomNotSameTwice;

    /// <summary>How often it may be heard at once; 0 for any number.</summary>
    public int MaxInstanceCount { get; set; }

    /// <summary>Where that is reached, the new one is not played. Otherwise an old one ends.</summary>
    public bool SkipWhenExeeded { get; set; }

    public float Delay { get; set; }

    /// <summary>After this time the next play begins while this one fades; 0 for never.</summary>
    public float OverlapTime { get; set; }

    public float MinTimeBetweenPlays { get; set; } = MIN_TIME_BETWEEN_PLAY_CALLS;

    /// <summary>The next two count, whatever the settings say.</summary>
    public bool OverrideAudioSourceSettings { get; set; }

    public float AudioSource_MinDistance { get; set; } = 1;
    public float AudioSource_MaxDistance { get; set; } = 500;

    /// <summary>Between recordings that belong together; below 0 they begin at once.</summary>
    public float DelayBetweenSubItemsInSequence { get; set; } = -1;

    public SoundSettings? SoundSettingsOverride { get; set; }
    public SoundSubItem[] SubItems { get; set; } = [];

    internal int LastChosen { get; private set; } = -1;
    internal double LastPlayedTime { get; set; } = -1;

    public SoundsCategory? Category { get; set; }

    public void Initialize(SoundsCategory category)
    {
        Category = category;
        foreach (var subItem in SubItems)
            subItem.Initialize(this);
        ComputeNormalizedProbability();
    }

    public void ComputeNormalizedProbability()
    {
        float all = SubItems.Sum(static subItem => subItem.Probability);
        float sum = 0;
        foreach (var subItem in SubItems)
            subItem.SummedProbability = sum += subItem.Probability / all;
    }

    /// <summary>Null where nothing is to be played.</summary>
    public SoundSubItem[]? ChooseSubItems(SoundPickSubItemMode pickMode)
    {
        if (SubItems.Length == 0 || SubItems.Length > 1 && pickMode == SoundPickSubItemMode.Disabled)
            return null;
        LastChosen = SubItems.Length == 1 ? 0 : pickMode switch
        {
            SoundPickSubItemMode.Random => ChooseRandomSubitem(allowSameElementTwiceInRow: true),
            SoundPickSubItemMode.RandomNotSameTwice => ChooseRandomSubitem(allowSameElementTwiceInRow: false),
            SoundPickSubItemMode.Sequence or SoundPickSubItemMode.Simultaneously => ChooseNextSubItem(SubItems.Length),
            _ => 0,
        };
        return [SubItems[LastChosen]];
    }

    /// <summary>The dice are cast over the others where the last one may not come again.</summary>
    public int ChooseRandomSubitem(bool allowSameElementTwiceInRow)
    {
        int left = allowSameElementTwiceInRow ? -1 : LastChosen;
        float excluded = left < 0 ? 0 : SubItems[left].SummedProbability - (left == 0 ? 0 : SubItems[left - 1].SummedProbability);
        float roll = Chance.Between(0f, 1 - excluded);
        int last = SubItems.Length - 1;
        for (int i = 0; i <= last; i++)
            if (i != left && roll < SubItems[i].SummedProbability - (left >= 0 && i > left ? excluded : 0))
                return i;
        return left == last ? last - 1 : last;
    }

    public int ChooseNextSubItem(int length) => LastChosen = (LastChosen + 1) % length;

    public void ResetLastChosen() => LastChosen = -1;

    /// <summary>Nothing: recordings stay as long as their catalogue does, and files go with the <see cref="StreamingAudioBuffer"/>.</summary>
    public void UnloadAudioClip() { }
}

/// <summary>A recording of an item, and how much it may differ each time.</summary>
public sealed class SoundSubItem
{
    /// <summary>As it was authored; <see cref="Clip"/> also answers what <see cref="Clipref"/> names.</summary>
    public AudioClip? clip;

    /// <summary>A file that is loaded when it is to be heard.</summary>
    public AssetLink? Clipref { get; set; }

    /// <summary>Another one takes the place of the file, too.</summary>
    public AudioClip? Clip
    {
        get => clip.OrNone() ?? (SubItemType == SoundClipType.Unknown ? Clipref?.GetAsset() as AudioClip : null);
        set => (clip, Clipref) = (value, null);
    }

    public float Probability { get; set; } = 1;
    public float Volume { get; set; } = 1;

    /// <summary>Semitones.</summary>
    public float PitchShift { get; set; }

    public float Pan2D { get; set; }
    public float Delay { get; set; }
    public float RandomPitch { get; set; }
    public float RandomVolume { get; set; }
    public float RandomDelay { get; set; }
    public float FadeIn { get; set; }
    public float FadeOut { get; set; }

    /// <summary>Catalogues may have it; nothing reads it.</summary>
    public bool RandomStartPosition { get; set; }

    /// <summary>It may be heard before the whole file was read.</summary>
    public bool AndroidIsStreaming { get; set; }

    public SoundItem? Item { get; private set; }

    /// <summary>The chances of all up to this one; the last one's is 1.</summary>
    public float SummedProbability { get; set; } = -1;

    public string Name => Clipref?.Name ?? clip?.Name ?? "";

    public SoundClipType SubItemType =>
        clip.Exists() ? SoundClipType.Clip
        : Clipref is { IsStreamingAsset: true } ? SoundClipType.StreamingClip
        : SoundClipType.Unknown;

    public void Initialize(SoundItem item) => Item = item;

    public float GetPitch() =>
        SoundUtility.TransformPitch(PitchShift) * (RandomPitch == 0 ? 1 : SoundUtility.TransformPitch(Chance.Between(-RandomPitch, RandomPitch)));
}

public static class SoundUtility
{
    /// <summary>How much faster a sound runs that is so many semitones higher.</summary>
    public static float TransformPitch(float pitchSemiTones) => MathF.Pow(2, pitchSemiTones / 12);
}
