namespace Kvor.Gui;

/// <summary>What comes after a level. The menu has a picture of each that it announces.</summary>
public enum MenuBarMetaMechanicsType
{
    None = 0,
    MetaShop = 1,
    PowerMeter = 2,
    RewardItem = 3,
    Roulette = 4,
    Builder = 5,
}
