namespace Modules.General;

/// <summary>Ids of this copy of the game. They are random, tell nothing about the computer, and go when the player's data is deleted.</summary>
internal static class Installation
{
    public static string Id => Get("installation_id");

    public static string AdvertisingId => Get("advertising_id");

    private static string Get(string key)
    {
        if (CustomPrefs.GetString(key) is { Length: > 0 } known)
            return known;
        string made = Guid.NewGuid().ToString();
        CustomPrefs.SetString(key, made);
        return made;
    }
}
