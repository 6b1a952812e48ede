using Newtonsoft.Json.Linq;

namespace Modules.General;

/// <summary>The remote tests as the server tells them: the running test, and what holds for everybody.</summary>
public interface IAbTestManifestModel
{
    IAbTestDataModel? AbTest { get; }

    IRemoteConfigModel? RemoteConfig { get; }
}

public interface IAbTestDataModel
{
    /// <summary>How many of a hundred players take part.</summary>
    int Percent { get; }

    /// <summary>The values of each group, by its name.</summary>
    JObject? Data { get; }

    /// <summary>Rolls the dice: a group and its values, or nothing for a player who does not take part.</summary>
    (string? GroupName, JObject? GroupData) GetRandomTestData();
}

public interface IRemoteConfigModel
{
    string? Version { get; }

    JObject? Data { get; }
}
