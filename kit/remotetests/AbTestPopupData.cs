using Modules.General;
using Newtonsoft.Json;

namespace Modules.AbTest;

/// <summary>Which question about the player's data is asked: the system's own, or the kit's.</summary>
public sealed class AbTestPopupData : IAbTestData
{
    private Version attPopupTargetIosVersion = new("14.5");

    /// <summary>From this version on the system asks.</summary>
    public string AttPopupTargetIosVersion
    {
        get => attPopupTargetIosVersion.ToString();
        set => attPopupTargetIosVersion = new Version(value);
    }

    [JsonIgnore]
    public Version CurrentIosVersion => field ??= new Version("1.0");

    [JsonIgnore]
    public bool IsShowAttPopup => CurrentIosVersion >= attPopupTargetIosVersion;

    [JsonIgnore]
    public bool IsShowGdprPopup => !IsShowAttPopup;
}
