using Modules.General;

namespace UaMenu.V2;

/// <summary>Which build this is.</summary>
public sealed class BuildInfoModel : WidgetModel<BuildInfoView>
{
    public override bool ShouldBeSerialized { get; set; }

    public string Version => Application.Version;
    public string Build => BuildInfo.GetInfoByKey(BuildInfo.BuildNumberKey);
    public string Branch => BuildInfo.GetInfoByKey(BuildInfo.BranchKey);
}

public sealed class BuildInfoView : WidgetView<BuildInfoModel>
{
    [Authored] private Label versionText;
    [Authored] private Label buildText;
    [Authored] private Label branchText;

    protected override void Init(BuildInfoModel model)
    {
        versionText.Text = "Version = " + model.Version;
        buildText.Text = "Build = " + model.Build;
        branchText.Text = "Branch = " + model.Branch;
    }
}
