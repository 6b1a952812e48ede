namespace Engine;

/// <summary>Renames a file that cannot be read, so that it is neither lost nor overwritten.</summary>
public static class DamagedFile
{
    /// <returns>Where it lies from now on.</returns>
    public static string SetAside(string file)
    {
        string aside = $"{file}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss}";
        File.Move(file, aside, overwrite: true);
        return aside;
    }
}
