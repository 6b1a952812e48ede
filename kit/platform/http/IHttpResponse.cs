namespace Http;

public static class HttpResponseCode
{
    /// <summary>Nobody answered, or the answer broke off.</summary>
    public const int NoAnswer = -1;

    public const int Ok = 200;
    public const int NotModified = 304;
    public const int BadRequest = 400;
}

public interface IHttpResponse
{
    int ResponseCode { get; }

    IReadOnlyDictionary<string, string> Headers { get; }
}

public interface IHttpGetResponse : IHttpResponse
{
    /// <summary>The server's mark of this edition, without quotes.</summary>
    string? ETag { get; }

    string? Body { get; }
}

public interface IHttpPostResponse : IHttpResponse
{
    /// <inheritdoc cref="IHttpGetResponse.ETag"/>
    string? ETag { get; }

    string? Body { get; }
}

public interface IHttpDownloadFileResponse : IHttpResponse
{
    /// <inheritdoc cref="IHttpGetResponse.ETag"/>
    string? ETag { get; }

    /// <summary>Where the file was to be written. It is there only if the code says that all went well.</summary>
    string OutputPath { get; }
}

public static class HttpResponseExtensions
{
    public static string? GetHeader(this IHttpResponse response, string key) => response.Headers.GetValueOrDefault(key);
}
