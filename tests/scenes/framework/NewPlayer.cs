namespace Scenes;

/// <summary>Somebody who has never played here, for scenes and tools: what he saves lies beside the real player's things, and goes with the process.</summary>
public static class NewPlayer
{
    private static readonly string folder = Path.Combine(Path.GetTempPath(), "skarnel-scenes", Path.GetRandomFileName());
    private static int players;

    static NewPlayer() =>
        AppDomain.CurrentDomain.ProcessExit += static (_, _) =>
        {
            if (Directory.Exists(folder))
                Directory.Delete(folder, recursive: true);
        };

    public static void Begin() => Folders.PersistentData = Path.Combine(folder, $"{++players}");
}
