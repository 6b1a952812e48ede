namespace Kvor.Services;

/// <inheritdoc/>
public sealed class TrophiesServiceImpl(IPrefsService prefsService) : ITrophiesService
{
    public int GetLevelTrophy(TrophyType trophyType) => prefsService.GetInt(PrefsKeys.Trophy.GetKey(trophyType), 0);

    public void IncrementLevelTrophy(TrophyType trophyType) =>
        prefsService.SetInt(PrefsKeys.Trophy.GetKey(trophyType), GetLevelTrophy(trophyType) + 1);

    public SceneObject? GetTemplateTrophy(TrophyType trophyType, int level) =>
        Assets.Load<SceneObject>(Paths.Trophies.GetObjectPath(trophyType, level));

    public bool IsMaxLevelInLobby(TrophyType trophyType) => GetLevelTrophyInLobby(trophyType) >= Paths.Trophies.GetMaxLevel();

    public int GetLevelTrophyInLobby(TrophyType trophyType) => prefsService.GetInt(PrefsKeys.Trophy.GetTrophyInLobbyKey(trophyType), 0);

    public void EqualizeLevelTrophy(TrophyType trophyType) =>
        prefsService.SetInt(PrefsKeys.Trophy.GetTrophyInLobbyKey(trophyType), GetLevelTrophy(trophyType));
}
