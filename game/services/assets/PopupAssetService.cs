namespace Kvor.Services;

public enum PopupType
{
    None = 0,
    Settings = 1,
    DailyReward = 2,
}

public sealed class PopupAssetService : AssetServiceBase
{
    private const string PopupsPrefix = "Gui/Popups/Gui_Popups_";

    private static readonly Dictionary<PopupType, string> typeToName = new()
    {
        [PopupType.Settings] = "Settings",
        [PopupType.DailyReward] = "DailyReward",
    };

    public SceneObject? Load(PopupType type) => LoadTemplate(TemplatesRoot + PopupsPrefix + typeToName[type]);
}
