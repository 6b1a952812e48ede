namespace Http;

/// <summary>Anything that can be sent: a request, or a policy around one.</summary>
public interface IHttpOperation<T>
{
    Task<T> SendAsync(CancellationToken cancellationToken);
}

/// <summary>An operation around another: it waits for something first, or tries again.</summary>
public interface IHttpPolicy<T> : IHttpOperation<T>;

public static class HttpOperationExtensions
{
    public static Task<T> SendAsync<T>(this IHttpOperation<T> operation) => operation.SendAsync(CancellationToken.None);
}
