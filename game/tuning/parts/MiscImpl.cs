using Kvor.Services;
using Modules.Builder;
using Modules.UiKit;
using Quellan.Data;
using UaMenu.V2;
using static Quellan.Pipes.BaseConnector;

namespace Kvor.Tuning;

public sealed class MiscImpl(ICurrencyService currency, IPrefsService prefs, IPlayerDataService player, ILevelService levels, Func<IShopService> findShop, IGui gui)
    : IMisc, IWidgetsCreator
{
    private const int Money = 1_000_000;
    private const int Stars = 500;
    private const int Keys = 3;

    private float baseValueFingerOffset = 1;
    private DropdownModel? levelPicker;

    /// <summary>Another hose end was put on.</summary>
    public event Action<IMisc>? OnUpdated;

    public bool IsUaCustomOffset { get; set; }
    public float UaCustomOffset { get; set; }
    public bool ShouldShowMetaFeatures { get; set; } = true;

    /// <summary>The hose end that was chosen here last.</summary>
    public ConnectorType UAConnectorType { get; set; }

    public void ChangeOffset(float offset) => UaCustomOffset = offset;

    public void CreateWidgets(DevContent devContent, int tabIndex)
    {
        Add("reset", "Сбросить данные", prefs.DeleteAll);
        Add("win", "Выиграть уровень", WinLevel);
        Add("lose", "Проиграть сегмент", LoseSegment);
        Add("money", $"Добавить {Money} денег", () => currency.EarnMoney(Money));
        Add("stars", $"Добавить {Stars} звёзд", () => currency.EarnStars(Stars));
        Add("keys", $"Добавить {Keys} ключа", () => currency.EarnKeys(Keys));
        Add("skins", "Открыть всё в коллекциях", OpenCollections);
        levelPicker = devContent.AddWidget(
            new DropdownModel
            {
                id = "misc.level",
                Label = "Выбрать уровень",
                Options = [.. GetAllLevels().Select(static level => $"{level}")],
                // None, so that the first one can be chosen, too.
                Value = -1,
                ShouldBeSerialized = false,
                onIndexChange = JumpToLevel,
            },
            tabIndex
        );
        devContent.AddWidget(EnumPicker.Make<PlumberSkinType>("misc.skin", "Установить скин", ControlModeExtension.GetRussian, ChangeSkin, isAction: true), tabIndex);
        devContent.AddWidget(EnumPicker.Make<ThemeType>("misc.theme", "Установить тему", static theme => $"{theme}", ChangeTheme, isAction: true), tabIndex);
        devContent.AddWidget(EnumPicker.Make<ConnectorType>("misc.connector", "Установить коннектор", ControlModeExtension.GetRussian, ChangeConnector, isAction: true), tabIndex);
        devContent.AddWidget(
            new TumblerModel { id = "misc.offset_on", Label = "Включить кастомный отступ из под пальца", Value = IsUaCustomOffset, onChange = isOn => IsUaCustomOffset = isOn },
            tabIndex
        );
        devContent.AddWidget(
            new SliderModel
            {
                id = "misc.offset",
                Label = "Отступ из под пальца",
                Max = 6,
                Value = baseValueFingerOffset,
                onChange = offset => UaCustomOffset = baseValueFingerOffset = offset,
            },
            tabIndex
        );
        devContent.AddWidget(
            new TumblerModel { id = "misc.meta", Label = "Включить мета фичи", Value = ShouldShowMetaFeatures, onChange = isOn => ShouldShowMetaFeatures = isOn },
            tabIndex
        );

        void Add(string id, string caption, Action click) =>
            devContent.AddWidget(new ButtonModel { id = "misc." + id, Button = caption, onClick = click }, tabIndex);
    }

    /// <summary>In the order of play: the first is level 1.</summary>
    public IEnumerable<LevelType> GetAllLevels() => LevelService.ReadGroups().SelectMany(static group => group);

    public void ChangeSkin(PlumberSkinType skin)
    {
        if (skin == PlumberSkinType.None)
            return;
        player.Skins.PlumberSkin = skin;
        levels.CheckLobby();
    }

    public void ChangeConnector(ConnectorType connector)
    {
        player.Skins.Connector = UAConnectorType = connector;
        OnUpdated.Raise(this);
    }

    public void ChangeTheme(ThemeType theme)
    {
        if (theme != ThemeType.None)
            levels.UpdateTheme(theme);
    }

    /// <summary>One by one, as if each were won: so the gallery hears of it, too.</summary>
    private void OpenCollections()
    {
        var shop = findShop();
        foreach (var item in shop.AllItems.ToList())
            shop.TryUnlockItem(item.InventoryItem, select: false);
    }

    private void WinLevel()
    {
        if (levels.ActiveLevel is not { } level)
        {
            Log.Warning("No level runs that could be won.");
            return;
        }
        // What follows is to be seen, and time stands still behind the menu.
        gui.HideUaPanel();
        levels.StopAndFinishLevel(isWin: true, level.SegmentCount - 1);
    }

    private void LoseSegment()
    {
        if (levels.ActiveLevel?.ActiveSegment is not { } segment)
        {
            Log.Warning("No segment runs that could be lost.");
            return;
        }
        gui.HideUaPanel();
        segment.Complete(isSuccessfullyCompleted: false, LiquidType.Fire);
    }

    /// <summary>From wherever the game is: whatever lies over the level would hide it.</summary>
    private void JumpToLevel(int index)
    {
        // None again, so that the same one can be chosen twice.
        levelPicker?.Value = -1;
        if (levels is not LevelService played)
            return;
        gui.HideUaPanel();
        var screens = GameManager.InstanceIfExist?.Sequencer;
        screens?.SetState(State.Main, suspendCurrent: false, StateExitType.Exit);
        // Not before: whoever waits for the end of a visit would lead elsewhere.
        if (BuilderService.Service is BuilderService { Mode: not BuilderMode.None } town)
            town.Leave(town.Finish());
        if (UiManager.Instance?.PopupManager is { } popups)
            foreach (var popup in Enumerable.Reverse(popups.ActiveItems).ToList())
                popups.Hide(popup.ItemType, null, null);
        played.UaJumpToLevel(index + 1);
        screens?.ExecuteTransition(Transition.ToGameplay);
    }
}
