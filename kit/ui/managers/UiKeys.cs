namespace Modules.UiKit;

/// <summary>The screens that games of this kit have.</summary>
public static class UiScreenType
{
    public const string Main = "Main";
    public const string Ingame = "Ingame";
    public const string ResultWin = "ResultWin";
    public const string ResultLose = "ResultLose";
    public const string ResultProgress = "ResultProgress";
    public const string ResultUnlock = "ResultUnlock";
    public const string ChestRoom = "ChestRoom";
    public const string SingleChest = "SingleChest";
    public const string Collections = "Collections";
    public const string Gallery = "Gallery";
    public const string Skins = "Skins";
    public const string Shelter = "Shelter";
    public const string ThreeItemShop = "ThreeItemShop";
    public const string PowerMeter = "PowerMeter";
    public const string PowerMeter3D = "PowerMeter3D";
    public const string Roulette = "Roulette";
    public const string Builder = "Builder";
}

/// <summary>The popups that games of this kit have.</summary>
public static class UiPopupType
{
    public const string Common = "Common";
    public const string RateUs = "RateUs";
    public const string NoInternet = "NoInternet";
    public const string Settings = "Settings";
    public const string Message = "Message";
    public const string Unlock = "Unlock";
    public const string NewItemUnlock = "NewItemUnlock";
    public const string RewardTickets = "RewardTickets";
}
