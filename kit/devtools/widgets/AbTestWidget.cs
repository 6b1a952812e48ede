using Modules.AbTest;
using Modules.General;
using Newtonsoft.Json.Linq;

namespace UaMenu.V2;

/// <summary>Puts this device into another group of the remote tests, or lets it forget all about them.</summary>
public sealed class AbTestModel : WidgetModel<AbTestView>
{
    /// <summary>A group was chosen.</summary>
    public Action? onGroupChanged;

    /// <summary>Everything was forgotten.</summary>
    public Action? onReset;

    public override bool ShouldBeSerialized { get; set; }
}

public sealed class AbTestView : WidgetView
{
    private const string Notice = "Перезапустите приложение, чтобы изменения вступили в силу";

    private TumblerModel testUrlModel = null!;
    private DropdownModel groupsModel = null!;
    private AbTestModel? abTestModel;
    private bool groupsInitialized;
    private string? localManifestETag;
    private bool dontShowTestUrlNotification;
    private bool dontShowGroupNotification;

    [Authored] private TumblerView testUrlTumbler;
    [Authored] private DropdownView groupsDropdown;
    [Authored] private ButtonView resetButton;

    private static IAbTestService Tests => Services.GetService<IAbTestService>() ?? AbTestService.Instance;

    public override void Init(WidgetModel model)
    {
        abTestModel = model as AbTestModel;
        testUrlModel = new TumblerModel { Label = "Использовать тестовый URL", Value = Tests.ShouldUseTestUrl, onChange = OnTestUrlToggleChanged };
        testUrlTumbler.Bind(testUrlModel);
        groupsModel = new DropdownModel { Label = "Группа AB тестов", Options = [Tests.GetDefaultGroupName()] };
        groupsDropdown.Bind(groupsModel);
        resetButton.Bind(new ButtonModel { Label = "Сбросить привязку", Button = "Сбросить", onClick = ResetAbTestData });
    }

    protected override void Enabled() => InitializeGroups();

    protected override void Update() => InitializeGroups();

    /// <summary>Offers the groups as soon as they are known, and only once.</summary>
    public void InitializeGroups()
    {
        if (groupsInitialized || groupsModel is null || !Tests.IsReady)
            return;
        groupsInitialized = true;
        groupsModel.Options = [Tests.GetDefaultGroupName(), .. Tests.RemoteManifestModel?.AbTest?.Data?.Properties().Select(static group => group.Name) ?? []];
        ShowStoredGroup();
        // From now on a choice is the tester's.
        groupsModel.onIndexChange = OnTestGroupChanged;
    }

    /// <summary>All that is stored goes, and the device starts in that group.</summary>
    public void OnTestGroupChanged(int index)
    {
        var manifest = Tests.RemoteManifestModel;
        string group = groupsModel.Options![index];
        CustomPrefs.DeleteAll();
        Tests.SetManifest(manifest, group, index == 0 ? null : manifest?.AbTest?.Data?[group] as JObject, localManifestETag);
        Tests.ShouldUseTestUrl = testUrlModel.Value;
        abTestModel?.onGroupChanged.Raise(this);
        if (!dontShowGroupNotification)
            DevContent.Instance.Popup.Show(Notice, OnGroupNotificationClosed);
    }

    public void OnTestUrlToggleChanged(bool state)
    {
        Tests.ShouldUseTestUrl = state;
        if (!dontShowTestUrlNotification)
            DevContent.Instance.Popup.Show(Notice, OnTestUrlNotificationClosed);
    }

    public void ResetAbTestData()
    {
        Tests.ResetAbTestData();
        Tests.ShouldUseTestUrl = testUrlModel.Value;
        abTestModel?.onReset.Raise(this);
        DevContent.Instance.Popup.Show(Notice, null);
    }

    public void OnTestUrlNotificationClosed(bool dontShowAgain) => dontShowTestUrlNotification = dontShowAgain;

    public void OnGroupNotificationClosed(bool dontShowAgain) => dontShowGroupNotification = dontShowAgain;

    private void ShowStoredGroup()
    {
        try
        {
            if (Tests.LoadServiceData().GetManifestInfo() is not { } info)
                return;
            localManifestETag = info.ETag;
            if (!groupsModel.Options!.Contains(info.AbTestGroupName))
                groupsModel.Options = [.. groupsModel.Options!, info.AbTestGroupName];
            groupsModel.Value = Array.IndexOf(groupsModel.Options!, info.AbTestGroupName);
        }
        catch (Exception fault)
        {
            Log.Exception(fault, this);
            Log.Error("Failed to parse AB Test manifest.", this);
        }
    }
}
