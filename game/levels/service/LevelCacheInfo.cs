public sealed partial class LevelService
{
    /// <summary>What kind of level one is, known without its asset.</summary>
    public struct LevelCacheInfo
    {
        /// <summary>Bank, dungeon and sand levels pay more.</summary>
        public bool isBonus;

        public SpecialMechanicsType specialMechanicsType;
        public LevelContentType levelSpecialType;
        public ThemeType levelThemeType;
        public SpeciallRoomSkinType specialRoomSkinType;

        public LevelCacheInfo(LevelData level)
        {
            specialMechanicsType = level.SpecialMechanicType;
            levelSpecialType = level.LevelSpecialType;
            levelThemeType = level.ThemeType;
            specialRoomSkinType = level.SpecialSkin;
            isBonus = levelSpecialType is LevelContentType.Thief or LevelContentType.Dungeon || specialMechanicsType == SpecialMechanicsType.Sand;
        }
    }
}
