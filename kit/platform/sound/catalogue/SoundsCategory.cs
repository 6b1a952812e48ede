using Modules.General;

namespace Modules.Sound.Catalogue;

/// <summary>Items that are made louder, softer and silent together.</summary>
public sealed class SoundsCategory
{
    private SoundsCategory? parentCategory;

    public SoundsCategory() { }

    public SoundsCategory(SoundsManager soundsManager) => SoundsManager = soundsManager;

    public string Name { get; set; } = "";
    public float Volume { get; set; } = 1;

    /// <summary>Empty at the top.</summary>
    public string ParentCategoryName { get; set; } = "";

    public SoundSettings? SoundSettingsOverride { get; set; }
    public SoundItem[] AudioItems { get; set; } = [];
    public SoundsManager? SoundsManager { get; set; }

    /// <summary>With that of all categories around it.</summary>
    public float VolumeTotal => Volume * (ParentCategory?.VolumeTotal ?? 1);

    public SoundsCategory? ParentCategory
    {
        get
        {
            if (ParentCategoryName.Length == 0)
                return null;
            if (parentCategory is not null)
                return parentCategory;
            if (SoundsManager is null)
                CustomDebug.LogWarning("_audioController == null");
            return parentCategory = SoundsManager?.GetCategory(ParentCategoryName);
        }
        set => (parentCategory, ParentCategoryName) = (value, value?.Name ?? "");
    }

    public void Initialize(SoundsManager soundsManager)
    {
        SoundsManager = soundsManager;
        foreach (var item in AudioItems)
            item.Initialize(this);
    }

    /// <summary>It is this one, or stands in it.</summary>
    internal bool IsWithin(string categoryName) => Name == categoryName || ParentCategory?.IsWithin(categoryName) == true;
}
