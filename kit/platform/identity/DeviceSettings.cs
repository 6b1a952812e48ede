namespace Modules.General;

/// <summary>Settings of a build that make its ids its own.</summary>
public sealed class DeviceSettings : ScriptableSingleton<DeviceSettings>
{
    /// <summary>32 lower-case letters and digits that are added to what ids are made of. Ids that are stored already stay.</summary>
    [Authored] private string idSalt = "";

    public string IdSalt => idSalt;
}
