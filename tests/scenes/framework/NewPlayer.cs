namespace Scenes;

/// <summary>Somebody who has never played here, for scenes and tools: what he saves lies beside the real player's things, and goes with him.</summary>
public static class NewPlayer
{
    private static string? folder;

    static NewPlayer()
    {
        Runtime.AlsoReset(Leave);
        AppDomain.CurrentDomain.ProcessExit += static (_, _) => Leave();
    }

    public static void Begin() => Folders.PersistentData = folder = Path.Combine(Path.GetTempPath(), "skarnel-scenes", Path.GetRandomFileName());

    private static void Leave()
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        folder = null;
    }
}
