namespace Modules.CrossPromo;

/// <summary>Screens of the game that have room for a window with another game.</summary>
[Flags]
public enum Placement
{
    None = 0,
    InGame = 1,
    MainMenu = 2,
    StartLevel = 4,
    FinishLevel = 8,
    RewardedWindow = 16,
}
