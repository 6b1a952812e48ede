/// <summary>Things that are other things in another theme, such as the car at the filling station.</summary>
public sealed class ThemeBasedTemplateContainer : Component
{
    [Authored] private List<ThemeObjects> themeObjects = [];

    public struct ThemeObjects
    {
        [Authored] public ThemeType themeType;
        [Authored] public SceneObject objectTemplate;
    }

    public SceneObject? GetObjectByThemeType(ThemeType type)
    {
        foreach (var entry in themeObjects)
            if (entry.themeType == type)
                return entry.objectTemplate;
        return null;
    }
}
