namespace Kvor.Services;

/// <summary>The game's screens. Their names are part of the templates' paths.</summary>
public enum ScreenType
{
    None = 0,
    Menu = 1,
    Grinding = 2,
    ShootingGallery = 3,
    Result = 4,
    Result_bonus = 5,
    Shop = 6,
    Chests = 7,
    NewTrophy = 8,
    SingleChest = 9,
    ShootingGalleryMinigun = 10,
    FunFair = 11,
    MetaShop = 12,
    Roulette = 13,
    PowerMeter = 14,
}
