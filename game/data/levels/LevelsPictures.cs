/*
 * Picks sprites for level starts, finishes, mechanics and groups by looking up a resource path
 * under an enum key and passing it to Assets.Load. A key without an entry is logged and gives
 * null, so callers must be ready to show nothing.
 */
using Modules.General;

/// <summary>Pictures that tell what is coming. A level without one is not announced.</summary>
public sealed partial class LevelsData
{
    public Sprite? GetStartLevelAnnouncer(LevelContentType type) => FindAnnouncer(startAnnouncersSprites, type);

    public Sprite? GetFinishLevelAnnouncer(LevelContentType type) => FindAnnouncer(finishAnnouncersSprites, type);

    public Sprite? GetMechanicLevelAnnouncer(SpecialMechanicsType type) => FindAnnouncer(mechanicAnnouncersSprites, type);

    public Sprite? GetLevelsGroupIcon(LevelContentType type)
    {
        // The values here are plain strings, not Path, so FindAnnouncer cannot take this
        // dictionary.
        if (levelGroupsImages.TryGetValue(type, out string? path))
            return Assets.Load<Sprite>(path);
        CustomDebug.Log($"<color=red>No group icon found: </color>{type}");
        return null;
    }

    /// <summary>
    /// T is inferred from the key, which lets LevelContentType and SpecialMechanicsType share one
    /// lookup.
    /// </summary>
    private static Sprite? FindAnnouncer<T>(Dictionary<T, Path> pictures, T type)
        where T : struct, Enum
    {
        if (pictures.TryGetValue(type, out var picture))
            return Assets.Load<Sprite>(picture.path);
        CustomDebug.Log($"<color=yellow>No announcer found: </color>{type}");
        return null;
    }
}
