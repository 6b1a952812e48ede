using Quellan.Game;

namespace Tests.Game;

/// <summary>Levels of a test's own: three groups, whose segments have nothing but their root.</summary>
internal static class LevelContent
{
    public static void Write(ContentFixture content, string settings = "")
    {
        string[] groups = ["Bathroom1 Kitchen1 Gas1", "BBQ1 Bank1", "Farm1 Lab1 Dungeon1 Swampy1"];
        string[] kinds = ["Bathroom Fire Gas", "BBQ Thief", "Pig Lab Dungeon Bathroom"];
        var (paths, levels) = ("", "");
        for (int i = 0; i < groups.Length; i++)
        {
            string[] names = groups[i].Split(' ');
            paths += $"\n  GroupLevelsFebruary{i + 1}: Group{i + 1}";
            content.Write($"Group{i + 1}.yaml", $"!GroupLevelsData\nlevelsGroupInfo: {{ levels: [{string.Join(", ", names.Select(static name => "LevelFebruary" + name))}] }}");
            foreach (var (name, kind) in names.Zip(kinds[i].Split(' ')))
            {
                levels += $"\n  LevelFebruary{name}: {name}";
                string mechanic = name == "Swampy1" ? "\nspecialMechanicType: Sand" : "";
                content.Write($"{name}.yaml", $"!LevelData\nlevelSpecialType: {kind}\nlevelSegments: [First, Second]{mechanic}");
            }
        }
        content.Write(
            "Data/Levels/Data_Levels.yaml",
            $$"""
            !LevelsData
            sequenceLevelsGroups: [GroupLevelsFebruary1, GroupLevelsFebruary2, GroupLevelsFebruary3]
            groupsLevelsDataPaths:{{paths}}
            levelsDataPaths:{{levels}}
            moneySettings: { maxMoneyReward: 50, bonusMoneyReward: 100, moneyMultiplier: 3, bonusMoneyMultiplier: 4, coinMoneyReward: 5 }
            mistakesForOneStar: 2
            segmentResultDelay: 0.5
            roomSegmentResultDelay: 1
            {{settings}}
            """
        );
        content.Write("Data/LevelSegments/Data_LevelSegments.yaml", "!LevelSegmentsData\nlevelSegmentTemplatePaths: { SegmentS38: First, SegmentS39: Second }");
        content.Write("First.yaml", "LevelSegmentBase: { plumberSpawnPoint: { spawnPoint: . }, girlSpawnPoint: { spawnPoint: . } }");
        content.Write("Second.yaml", "LevelSegmentBase: { isRoomless: yes, plumberSpawnPoint: { spawnPoint: . }, girlSpawnPoint: { spawnPoint: . } }");
        content.Write("Prefabs/Input/InputManager.yaml", "CanvasRect:\nInputManager:");
        content.Write(
            "Game.yaml",
            """
            GameManager: { gameRoot: ., gameCamera: Eye }
            children:
              Eye: { at: [0, 0, -10], Camera: , CameraTweener: }
            """
        );
    }

    /// <summary>Somebody who looks on and presses buttons only when he is told to.</summary>
    internal sealed class Screen : IInGameScreen
    {
        public bool CanPressReplay { get; set; } = true;
        public IFlyCounter CoinsCounter => null!;
        public IFlyCounter KeysCounter => null!;
        public List<bool> Reports { get; } = [];
        public Action<bool>? GoOn { get; private set; }
        public int Stage { get; private set; }

        public void TurnOnSegment(bool isWin, LevelSegmentBase segmentInfo, Action<bool> callback)
        {
            Reports.Add(isWin);
            GoOn = callback;
        }

        public void CreateStages(int amount, LevelContentType type) { }

        public void SetCurrentStage(int index) => Stage = index;

        public void Announce(Sprite picture) { }
    }
}
