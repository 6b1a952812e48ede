using Kvor.Services;
using UaMenu.V2;

namespace Kvor.Tuning;

/// <summary>Brings the developer menu into a running game: F1 opens and closes it. Players never get it, since its buttons ask nothing before they wipe a save.</summary>
public sealed class DeveloperMenu : Component
{
    [Service] private IUaService service;

    private DevContent? filled;

    /// <summary>From then on until the game ends. It does nothing where the program was built for players.</summary>
    public static void Install()
    {
        if (!Application.IsDevelopment)
            return;
        Application.HasDeveloperTools = true;
        var keeper = new SceneObject("Developer menu");
        keeper.SurviveSceneChanges();
        keeper.Add<DeveloperMenu>();
        keeper.Add<UaTapPositionsPresenter>();
    }

    protected override void Update()
    {
        if (Keys.WasPressed(Key.F1))
            Toggle();
    }

    public void Toggle()
    {
        var menu = DevContent.Instance;
        if (filled != menu)
            Fill(filled = menu);
        menu.SetActive(!menu.IsActive);
    }

    private void Fill(DevContent menu)
    {
        menu.Owner.SurviveSceneChanges();
        var tuning = (UaServiceImpl)service;
        tuning.Misc.CreateWidgets(menu, menu.Tabs.AddTab(TabIcon.Wrench));
        int colors = menu.Tabs.AddTab(TabIcon.Palette);
        tuning.Camera.CreateWidgets(menu, colors);
        tuning.Colors.CreateWidgets(menu, colors);
        int gui = menu.Tabs.AddTab(TabIcon.Gear);
        menu.SetDefaultTabIndex(gui);
        menu.AddBuildInfoWidget();
        menu.AddSaveLoadButtons();
        tuning.Gui.CreateFPS();
        tuning.Gui.CreateWidgets(menu, gui);
        menu.AddWidget(new AbTestModel { id = "tests" }, menu.Tabs.AddTab(TabIcon.Flask));
        int others = menu.Tabs.AddTab(TabIcon.Dice);
        tuning.Input.CreateWidgets(menu, others);
        tuning.Ad.CreateWidgets(menu, others);
        tuning.Judges.CreateWidgets(menu, others);
        tuning.Vibrations.CreateWidgets(menu, others);
    }
}
