namespace App;

/// <summary>Reads all content and compiles its shaders.</summary>
internal static class Check
{
    /// <returns>0, or 1 where something is wrong.</returns>
    public static int Run()
    {
        int faults = ContentCheck.Run(Console.Out);
        int? shaders = GameWindow.CheckShaders();
        Console.WriteLine(shaders is { } broken ? $"{broken} shaders do not compile" : "There is no display: shaders were read, but not compiled.");
        return faults + (shaders ?? 0) == 0 ? 0 : 1;
    }
}
