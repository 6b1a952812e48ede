namespace Modules.General.GooglePlayGameServices;

/// <summary>
/// What the desktop's game services know of a player: a file that stands for the cloud. Other devices of his may write it, too;
/// whoever has not seen their last copy may not save over it.
/// </summary>
public sealed class GameAccount
{
    private static string File => Path.Combine(Folders.PersistentData, "game-services.json");

    public Dictionary<string, DateTime> Unlocked { get; init; } = [];

    /// <summary>The best of each board.</summary>
    public Dictionary<string, long> Scores { get; init; } = [];

    public string SavedGame { get; set; } = "";

    /// <summary>Rises with each save.</summary>
    public int Edition { get; set; }

    public static GameAccount Read()
    {
        if (!System.IO.File.Exists(File))
            return new GameAccount();
        if (NativeText.Read<GameAccount>(System.IO.File.ReadAllText(File)) is { } account)
            return account;
        Log.Warning($"What the game services know of the player is damaged: they begin anew, and it is kept as '{DamagedFile.SetAside(File)}'.");
        return new GameAccount();
    }

    /// <summary>Another device of the player saves.</summary>
    public static void SaveElsewhere(string json) => Change(account => (account.SavedGame, account.Edition) = (json, account.Edition + 1));

    /// <summary>False where it cannot be written, as on a full disk: then all is as before.</summary>
    public static bool Change(Action<GameAccount> change)
    {
        try
        {
            var account = Read();
            change(account);
            Directory.CreateDirectory(Folders.PersistentData);
            System.IO.File.WriteAllText(File + ".new", NativeText.Write(account));
            System.IO.File.Move(File + ".new", File, overwrite: true);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The game services cannot keep anything: {fault.Message}");
            return false;
        }
    }
}
