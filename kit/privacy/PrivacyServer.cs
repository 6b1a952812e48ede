using System.Text;
using Http;
using Modules.General;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.Privacy;

/// <summary>One call to the privacy server. It answers the body, or nothing where anything went wrong.</summary>
internal static class PrivacyServer
{
    public static bool Exists => ZorlPrivacySettings.ServerUri.Length > 0;

    public static async Task<string?> Get(string path, bool isJson = true)
    {
        var response = await MakeClient(isJson).Get(path).SendAsync();
        return response.ResponseCode == HttpResponseCode.Ok ? response.Body : null;
    }

    public static async Task<string?> Post(string path, object message)
    {
        var response = await MakeClient(isJson: true).Post(path, Newtonsoft.Json.JsonConvert.SerializeObject(message)).SendAsync();
        return response.ResponseCode == HttpResponseCode.Ok ? response.Body : null;
    }

    /// <summary>Nothing where the text is no JSON object. Values of the wrong kind make it unreadable, too.</summary>
    public static T? Read<T>(string? body)
        where T : class
    {
        try
        {
            return body is null ? null : JObject.Parse(body).ToObject<T>();
        }
        catch (JsonException fault)
        {
            CustomDebug.LogWarning($"The privacy server's answer cannot be read: {fault.Message}");
            return null;
        }
    }

    internal static EngineHttpClient MakeClient(bool isJson)
    {
        var client = new EngineHttpClient(ZorlPrivacySettings.ServerUri);
        if (client.IsPrivate)
            client.SetBasicAuthorizationToken(Convert.ToBase64String(Encoding.UTF8.GetBytes($"{ZorlPrivacySettings.AppId}:{ZorlPrivacySettings.SecretKey}")));
        if (isJson)
            client.SetHeader("Content-Type", "application/json");
        return client;
    }
}
