namespace Kvor.Gui;

/// <summary>Screens that only this game knows, beside those of the kit. None has a template yet.</summary>
public static class CustomScreenType
{
    public const string ShootMeasurer = "ShootMeasurer";
    public const string InGameShop = "InGameShop";
    public const string Lottery = "Lottery";
}
