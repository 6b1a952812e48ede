/// <summary>All looks of the rooms, and the order in which the player comes to them.</summary>
public sealed class ThemesData : Asset
{
    [Authored]
    private Dictionary<ThemeType, AssetPath<ThemeInfo>> themeInfos = [];

    [Authored]
    private List<ThemeType> themesUnlockOrder = [];

    [Authored]
    private Dictionary<ThemeType, string> themeImages = [];

    public ThemeInfo? GetCurrentThemeInfo => GetThemeInfoByType(GetCurrentThemeType());

    public ThemeType GetCurrentThemeType() => themesUnlockOrder[0];

    public ThemeType GetNextThemeType() => themesUnlockOrder[0];

    public ThemeInfo? GetThemeInfoByType(ThemeType type) => themeInfos.GetValueOrDefault(type)?.Load();

    public Sprite? GetThemeIcon(ThemeType type) => themeImages.TryGetValue(type, out string? path) ? Assets.Load<Sprite>(path) : null;
}
