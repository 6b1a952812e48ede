namespace Kvor.Services;

/// <inheritdoc/>
public sealed class TrophiesServiceImpl(IPrefsService prefsService) : ITrophiesService
{
    public int GetLevelTrophy(TrophyType trophyType) => Read(PrefsKeys.Trophy.GetKey(trophyType));

    public void IncrementLevelTrophy(TrophyType trophyType) =>
        prefsService.SetInt(PrefsKeys.Trophy.GetKey(trophyType), GetLevelTrophy(trophyType) + 1);

    public SceneObject? GetTemplateTrophy(TrophyType trophyType, int level) =>
        Assets.Load<SceneObject>(Paths.Trophies.GetObjectPath(trophyType, level));

    public bool IsMaxLevelInLobby(TrophyType trophyType) => GetLevelTrophyInLobby(trophyType) >= Paths.Trophies.GetMaxLevel();

    public int GetLevelTrophyInLobby(TrophyType trophyType) => Read(PrefsKeys.Trophy.GetTrophyInLobbyKey(trophyType));

    public void EqualizeLevelTrophy(TrophyType trophyType) =>
        prefsService.SetInt(PrefsKeys.Trophy.GetTrophyInLobbyKey(trophyType), GetLevelTrophy(trophyType));

    /// <summary>A player's file may say anything, and there are only so many templates.</summary>
    private int Read(string key) => Math.Clamp(prefsService.GetInt(key, 0), 0, Paths.Trophies.GetMaxLevel());
}
