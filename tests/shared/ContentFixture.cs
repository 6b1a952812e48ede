namespace Tests;

/// <summary>A content folder of a test's own.</summary>
internal sealed class ContentFixture : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("content-").FullName;
    private readonly string root;

    public ContentFixture()
    {
        ContentFolder.Root = root = Path.Combine(folder, "content");
        Log.Output = TextWriter.Null;
        Log.Written += line => Lines.Add(line.Text);
    }

    /// <summary>What the log said.</summary>
    public List<string> Lines { get; } = [];

    public void Write(string file, string text)
    {
        string path = Path.Combine(root, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
        ContentFolder.Root = root;
    }

    public void Dispose()
    {
        Runtime.Reset();
        Directory.Delete(folder, recursive: true);
    }
}
