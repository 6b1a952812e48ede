using Quellan.Data;

/// <summary>All looks of the rooms, and the order in which the player comes to them.</summary>
public sealed class ThemesData : Asset
{
    private readonly HashSet<ThemeType> missed = [];

    [Authored] private Dictionary<ThemeType, AssetLinkWrapper> themeInfos = [];
    [Authored] private List<ThemeType> themesUnlockOrder = [];
    [Authored] private Dictionary<ThemeType, string> themeImages = [];

    /// <param name="passed">How many of them the player has seen.</param>
    public ThemeType GetCurrentThemeType(int passed) => themesUnlockOrder[Math.Max(passed, 0) % themesUnlockOrder.Count];

    /// <inheritdoc cref="GetCurrentThemeType"/>
    public ThemeType GetNextThemeType(int passed) => GetCurrentThemeType(passed + 1);

    /// <inheritdoc cref="GetCurrentThemeType"/>
    public ThemeInfo? GetCurrentThemeInfo(int passed) => GetThemeInfoByType(GetCurrentThemeType(passed));

    public ThemeInfo? GetThemeInfoByType(ThemeType type)
    {
        if (themeInfos.TryGetValue(type, out var theme))
            return theme.link.GetAsset() as ThemeInfo;
        // Each thing of a room asks: one complaint is enough.
        if (missed.Add(type))
            Log.Error($"No theme asset found: {type}");
        return null;
    }

    public Sprite? GetThemeIcon(ThemeType type)
    {
        if (themeImages.TryGetValue(type, out string? path))
            return Assets.Load<Sprite>(path);
        Log.Error($"<color=red>No theme icon found: </color>{type}");
        return null;
    }
}
