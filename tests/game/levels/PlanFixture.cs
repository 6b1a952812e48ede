using Quellan.Plans;

namespace Tests.Game.Levels;

/// <summary>The game's content with a level of a test's own in the place of all levels.</summary>
internal sealed class PlanFixture : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("plans-").FullName;
    private readonly string root;

    public PlanFixture()
    {
        string real = ContentFolder.Root;
        root = Path.Combine(folder, "content");
        Directory.CreateDirectory(Path.Combine(root, "Levels"));
        foreach (string part in Directory.GetFileSystemEntries(real).Where(static part => Path.GetFileName(part) != "Levels"))
            if (Directory.Exists(part))
                Directory.CreateSymbolicLink(Path.Combine(root, Path.GetFileName(part)), part);
            else
                File.Copy(part, Path.Combine(root, Path.GetFileName(part)));
    }

    public SegmentReport Report(string plan, bool isThorough = true)
    {
        Write("Test", plan);
        return new SegmentReport("Levels/Test", isThorough);
    }

    public void Write(string name, string plan, string? kind = "SegmentPlan")
    {
        string file = Path.Combine(root, "Levels", name + ".yaml");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, kind is null ? plan : $"!{kind}\n{plan}");
        ContentFolder.Root = root;
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
