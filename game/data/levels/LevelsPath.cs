public sealed partial class LevelsData
{
    /// <summary>Where a resource is, as content files write it: the path alone.</summary>
    public struct Path : IContentForm<Path>
    {
        public string path;

        public static Path Read(ContentValue value) => new() { path = value.As<string>() };

        public readonly string RemoveExtension() => ResourcePath.WithoutExtension(path);
    }
}
