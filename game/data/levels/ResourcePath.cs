using System.IO;

/// <summary>Names of resources as level designers write them, with or without the extension of their file.</summary>
internal static class ResourcePath
{
    public static string WithoutExtension(string path) => Path.ChangeExtension(path, null);
}
