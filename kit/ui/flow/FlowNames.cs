namespace Modules.UiKit;

/// <summary>States by the names under which graphs know them.</summary>
public static class State
{
    public const string Loader = "loader";
    public const string Main = "main";
    public const string Game = "gameplay";
    public const string Settings = "settings";
    public const string ResultWin = "win";
    public const string SingleChest = "single_chest";
    public const string NineChest = "nine_chest";
    public const string Roulette = "roulette";
    public const string PowerMeter = "powermeter";
    public const string ItemStore = "item_store";
    public const string Collection = "collection";
    public const string BuilderFreeLook = "builder_free_look";
    public const string BuilderUnlock = "builder_unlock";
    public const string RateUs = "rate_us";
}

/// <summary>Transitions that screens fire.</summary>
public static class Transition
{
    public const string ToMain = "to_main";
    public const string ToGameplay = "to_gameplay";
    public const string ToResult = "to_result";
    public const string ToShop = "to_shop";
    public const string ToRoulette = "to_roulette";
    public const string ToBuilder = "to_builder_free_look";
    public const string ToBuilderUnlock = "to_builder_unlock";
    public const string ToSettings = "to_settings";
}

public static class DataKey
{
    public const string Keys = "player.keys";
}
