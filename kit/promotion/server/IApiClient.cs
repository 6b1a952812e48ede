using Http;

namespace Modules.CrossPromo;

public enum ConnectionStatus
{
    Disconnected = 0,

    /// <summary>It asks for the first catalogue, for as long as it takes.</summary>
    Connecting = 1,
    Connected = 2,
    Disconnecting = 3,
}

/// <summary>Fetches the catalogue of promotions and what they show.</summary>
public interface IApiClient
{
    event Action<IAdSourcesConfigurationContext>? AdSourcesConfigurationReceived;
    event Action<IApiClient>? Connected;
    event Action<IApiClient>? Connecting;
    event Action<IApiClient>? Disconnected;
    event Action<IApiClient>? Disconnecting;

    ConnectionStatus Status { get; }

    /// <summary>Files can be fetched.</summary>
    bool IsReady { get; }

    void Connect();

    void Disconnect();

    /// <param name="eTag">The edition that the caller has already.</param>
    Task<DownloadFileResponse> DownloadFileAsync(string url, string path, string? eTag, CancellationToken token);

    /// <summary>Asks once; nothing where the server has no answer.</summary>
    Task<IAdSourcesConfigurationContext?> GetAdSourcesConfigurationAsync(CancellationToken token);
}
