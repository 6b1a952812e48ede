namespace Kvor.Services;

/// <summary>Trophies have levels: bronze, silver, gold. The lobby shows a new one only when the player comes by.</summary>
public interface ITrophiesService
{
    /// <summary>0 before the first.</summary>
    int GetLevelTrophy(TrophyType trophyType);

    void IncrementLevelTrophy(TrophyType trophyType);

    /// <summary>What stands in the lobby for a level from 1; nothing where it has no template.</summary>
    SceneObject? GetTemplateTrophy(TrophyType trophyType, int level);

    bool IsMaxLevelInLobby(TrophyType trophyType);

    int GetLevelTrophyInLobby(TrophyType trophyType);

    /// <summary>The lobby shows what was won by now.</summary>
    void EqualizeLevelTrophy(TrophyType trophyType);
}
