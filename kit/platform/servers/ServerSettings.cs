namespace Modules.General;

/// <summary>The servers that the game talks to. An empty address means that there is none: nobody is called, and the answer is there at once.</summary>
public sealed class ServerSettings : ScriptableSingleton<ServerSettings>
{
    [Authored] private string time = "";
    [Authored] private string tests = "";
    [Authored] private string privacy = "";

    /// <summary>For development builds.</summary>
    [Authored] private string privacyInDevelopment = "";

    /// <summary>Hears of promotions of other games that were seen.</summary>
    [Authored] private string promotionsSeen = "";

    /// <summary>Hears of those that were followed.</summary>
    [Authored] private string promotionsFollowed = "";

    public string Time => time;

    public string Tests => tests;

    public string Privacy => Application.IsDevelopment ? privacyInDevelopment : privacy;

    public string PromotionsSeen => promotionsSeen;

    public string PromotionsFollowed => promotionsFollowed;

    /// <summary>One server for all, as developers start it on their own machine.</summary>
    public void UseOne(string address)
    {
        (time, tests, privacy, privacyInDevelopment) = (address, address + "/v2", address + "/api", address + "/api");
        (promotionsSeen, promotionsFollowed) = (address + "/seen", address + "/followed");
    }
}
