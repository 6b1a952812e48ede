/// <summary>All looks of the rooms, and the order in which the player comes to them.</summary>
public sealed class ThemesData : Asset
{
    [Authored]
    private List<ThemeType> themesUnlockOrder = [];

    public ThemeInfo? GetCurrentThemeInfo => GetThemeInfoByType(GetCurrentThemeType());

    public ThemeType GetCurrentThemeType() => themesUnlockOrder[0];

    public ThemeType GetNextThemeType() => themesUnlockOrder[0];

    public ThemeInfo? GetThemeInfoByType(ThemeType type) => null;

    public Sprite? GetThemeIcon(ThemeType type) => null;
}
