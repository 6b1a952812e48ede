using Http;

namespace Modules.CrossPromo;

/// <summary>A folder that stands in for the server: "catalogue.json" and beside it the files that it names.</summary>
public sealed class FolderApiClient(string folder) : BaseApiClient("", "", "")
{
    private const string Catalogue = "catalogue.json";

    /// <summary>A folder among the streamed files, where it holds a catalogue.</summary>
    public static string? Find(string name) => Inside(Folders.StreamedFiles, name) is { } folder && File.Exists(Path.Combine(folder, Catalogue)) ? folder : null;

    public override Task<IAdSourcesConfigurationContext?> GetAdSourcesConfigurationAsync(CancellationToken token) =>
        Task.FromResult<IAdSourcesConfigurationContext?>(new AdSourcesConfiguration(File.ReadAllText(Path.Combine(folder, Catalogue))));

    /// <summary>As the server would: who has the newest edition gets nothing.</summary>
    public override Task<DownloadFileResponse> DownloadFileAsync(string url, string path, string? eTag, CancellationToken token)
    {
        CheckReady();
        if (Inside(folder, url) is not { } file || !File.Exists(file))
            return Task.FromResult(new DownloadFileResponse(HttpResponseCode.BadRequest, null, null));
        string edition = $"{File.GetLastWriteTimeUtc(file).Ticks}";
        if (edition == eTag)
            return Task.FromResult(new DownloadFileResponse(HttpResponseCode.NotModified, null, edition));
        File.Copy(file, path, overwrite: true);
        return Task.FromResult(new DownloadFileResponse(HttpResponseCode.Ok, path, edition));
    }

    private static string? Inside(string folder, string name)
    {
        string root = Path.GetFullPath(folder) + Path.DirectorySeparatorChar;
        string path = Path.GetFullPath(Path.Combine(root, name));
        return path.StartsWith(root, StringComparison.Ordinal) ? path : null;
    }
}
