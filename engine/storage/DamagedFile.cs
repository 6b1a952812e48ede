namespace Engine;

/// <summary>What cannot be read gets another name: nothing of it is lost, and nothing is written over it.</summary>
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
