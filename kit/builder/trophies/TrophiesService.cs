using Modules.General;

namespace Modules.Builder;

/// <summary>Which level of each trophy the player holds, and which one stands in the town. Where they differ, there is something to show.</summary>
public sealed class TrophiesService
{
    public string GetKey(string type) => $"trophy_{type}";

    public string GetTrophyInLobbyKey(string type) => $"{GetKey(type)}_in_lobby";

    /// <summary>What stands in the town was won, whatever else is stored.</summary>
    public int GetLevelTrophy(string type) => Math.Max(Read(type, GetKey(type)), GetLevelTrophyInLobby(type));

    public int GetLevelTrophyInLobby(string type) => Read(type, GetTrophyInLobbyKey(type));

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

    /// <summary>A player's file may say anything, and there are only so many templates.</summary>
    private int Read(string type, string key) => Math.Clamp(CustomPrefs.GetInt(key), 0, GetMaxLevel(type));
}
