namespace Http;

/// <summary>A request that can be sent, and sent again.</summary>
public interface IHttpRequest<T> : IHttpOperation<T>
{
    IHttpClient HttpClient { get; }

    /// <summary>It begins with those of the client.</summary>
    IDictionary<string, string> Headers { get; }

    /// <summary>They follow the address, in this order.</summary>
    IDictionary<string, string> Parameters { get; }

    string Url { get; }
}

public interface IHttpGetRequest : IHttpRequest<IHttpGetResponse>;

public interface IHttpPostRequest : IHttpRequest<IHttpPostResponse>
{
    string PostData { get; set; }
}

public interface IHttpDownloadFileRequest : IHttpRequest<IHttpDownloadFileResponse>
{
    string OutputPath { get; }
}

public static class HttpRequestExtensions
{
    private const string Authorization = "Authorization";

    public static string? GetHeader<T>(this IHttpRequest<T> request, string key) => request.Headers.TryGetValue(Checked(key), out string? value) ? value : null;

    /// <summary>Nothing changes nothing.</summary>
    public static IHttpRequest<T> SetHeader<T>(this IHttpRequest<T> request, string key, string? value)
    {
        Set(request.Headers, key, value);
        return request;
    }

    public static string? GetParameter<T>(this IHttpRequest<T> request, string key) =>
        request.Parameters.TryGetValue(Checked(key), out string? value) ? value : null;

    /// <inheritdoc cref="SetHeader"/>
    public static IHttpRequest<T> SetParameter<T>(this IHttpRequest<T> request, string key, string? value)
    {
        Set(request.Parameters, key, value);
        return request;
    }

    public static IHttpRequest<T> SetParameter<T>(this IHttpRequest<T> request, string key, int value) =>
        request.SetParameter(key, value.ToString(System.Globalization.CultureInfo.InvariantCulture));

    /// <summary>Takes the client's credentials.</summary>
    public static IHttpRequest<T> UseAuthorizationHeader<T>(this IHttpRequest<T> request) =>
        request.HttpClient.GetHeader(Authorization) is { Length: > 0 } credentials ? request.SetHeader(Authorization, credentials) : request;

    private static void Set(IDictionary<string, string> values, string key, string? value)
    {
        Checked(key);
        if (value is not null)
            values[key] = value;
    }

    private static string Checked(string key)
    {
        ArgumentNullException.ThrowIfNull(key);
        return key;
    }
}

public static class HttpGetRequestExtensions
{
    /// <summary>Only what differs from this edition is wanted. Without one, anything is.</summary>
    public static IHttpGetRequest IfNonMatch(this IHttpGetRequest request, string? eTag)
    {
        request.SetHeader("If-None-Match", $"\"{eTag}\"");
        return request;
    }
}

public static class HttpDownloadFileRequestExtensions
{
    /// <summary>Only what differs from this edition is wanted. The mark goes as it stands.</summary>
    public static IHttpDownloadFileRequest IfNonMatch(this IHttpDownloadFileRequest request, string? eTag)
    {
        request.SetHeader("If-None-Match", eTag);
        return request;
    }
}
