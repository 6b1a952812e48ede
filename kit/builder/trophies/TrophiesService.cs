using Modules.General;

namespace Modules.Builder;

/// <summary>Which level of each trophy the player holds, and which one stands in the town. Where they differ, there is something to show.</summary>
public sealed class TrophiesService
{
    public string GetKey(string type) => $"trophy_{type}";

    public string GetTrophyInLobbyKey(string type) => $"{GetKey(type)}_in_lobby";

    /// <summary>Never one that does not exist: the town could not show it, and nothing that comes after it.</summary>
    public int GetLevelTrophy(string type) => Math.Clamp(CustomPrefs.GetInt(GetKey(type)), 0, GetMaxLevel(type));

    public int GetLevelTrophyInLobby(string type) => CustomPrefs.GetInt(GetTrophyInLobbyKey(type));

    public int GetMaxLevel(string type) => BuilderData.Instance.GetTrophyData(type)?.Levels.Count ?? 0;

    public void IncrementLevelTrophy(string type)
    {
        int level = GetLevelTrophy(type);
        if (level < GetMaxLevel(type))
            CustomPrefs.SetInt(GetKey(type), level + 1);
    }

    public void EqualizeLevelTrophy(string type) => CustomPrefs.SetInt(GetTrophyInLobbyKey(type), GetLevelTrophy(type));

    public bool IsMaxLevelInLobby(string type) => GetLevelTrophyInLobby(type) >= GetMaxLevel(type);

    public SceneObject? GetTemplateTrophy(string type, int level) => BuilderData.Instance.GetTrophyTemplate(type, level)?.GetAsset() as SceneObject;
}
