using UaMenu.V2;

namespace UaMenu.Example;

/// <summary>One widget of each kind over a figure that they change: to try them, and to copy from. The log tells of each change.</summary>
public sealed class TestDevContent : Component
{
    private static readonly string[] colors = ["Красный", "Жёлтый", "Зелёный"];

    [Authored] private Transform figure;

    /// <summary>A game would keep what its cameras may do in a model of its own.</summary>
    private sealed class Cameras : CameraUtilitiesModel;

    protected override void Started()
    {
        // First, so that each widget takes its stored value as it comes.
        DevContent.IsSerializationEnabled = true;
        var menu = DevContent.Instance;
        AddPlain(menu, menu.Tabs.AddTab(TabIcon.Gear));
        AddChoices(menu, menu.Tabs.AddTab(TabIcon.Dice));
        AddTests(menu, menu.Tabs.AddTab(TabIcon.Flask));
        AddPlaces(menu, menu.Tabs.AddTab(TabIcon.Wrench));
    }

    private void AddPlain(DevContent menu, int tab)
    {
        menu.AddTransparencySlider(tab);
        menu.AddBuildInfoWidget(tab);
        menu.AddWidget(new SeparatorModel { Label = "Фигура" }, tab);
        menu.AddWidget(new TumblerModel { id = "seen", Label = "Виден", Value = true, onChange = isOn => Tell("seen", figure.Owner.IsActive = isOn) }, tab);
        menu.AddWidget(new SliderModel { id = "turn", Label = "Поворот", Max = 360, WholeNumbers = true, onChange = Turn }, tab);
        menu.AddWidget(new ButtonModel { id = "back", Label = "Поворот", Button = "Обратно", onClick = () => Turn(0) }, tab);
        menu.AddSaveLoadButtons(tab);
    }

    private static void AddChoices(DevContent menu, int tab)
    {
        menu.AddWidget(new SeparatorModel { Label = "Выбор" }, tab);
        menu.AddWidget(new SwitchModel { id = "circle", Label = "По кругу", Options = colors, onValueChange = static color => Tell("circle", color) }, tab);
        menu.AddWidget(new DropdownModel { id = "list", Label = "Из списка", Options = colors, onValueChange = static color => Tell("list", color) }, tab);
        menu.AddWidget(new RadioModel { id = "few", Label = "Одно из немногих", Options = colors, onChange = static index => Tell("few", colors[index]) }, tab);
        menu.AddWidget(new SeparatorModel { Label = "Ввод" }, tab);
        menu.AddWidget(new InputModel { id = "text", Label = "Текст", Placeholder = "напишите", onChange = static text => Tell("text", text) }, tab);
        menu.AddWidget(new IntInputModel { id = "whole", Label = "Целое число", onChange = static number => Tell("whole", number) }, tab);
        menu.AddWidget(new FloatInputModel { id = "number", Label = "Число", Value = 1.5f, onChange = static number => Tell("number", number) }, tab);
    }

    private static void AddTests(DevContent menu, int tab)
    {
        menu.AddWidget(new AbTestModel { id = "tests", onGroupChanged = static () => Tell("tests", "another group"), onReset = static () => Tell("tests", "forgotten") }, tab);
        menu.AddWidget(new SeparatorModel { Label = "Цвета" }, tab);
        menu.AddWidget(new ColorSchemeModel(), tab);
        menu.AddWidget(new ColorModel { id = "color", Label = "Цвет", Value = Color.White, DefaultColor = Color.White, onChange = static color => Tell("color", color) }, tab);
    }

    private void AddPlaces(DevContent menu, int tab)
    {
        menu.AddWidget(new TransformModel { id = "figure", Label = "Водопроводчик", Transform = figure, onChange = () => Tell("figure", figure.LocalPosition) }, tab);
        menu.AddWidget(new Vector2Model { id = "pair", Label = "Два числа", onChange = static pair => Tell("pair", pair) }, tab);
        var group = menu.AddWidget(new WidgetGroupModel { id = "more", Label = "Ещё", onChange = static isFolded => Tell("more", !isFolded) }, tab);
        group?.AddWidget(
            new DoubleButtonModel
            {
                id = "answer",
                MainButton = "Да",
                onMainButtonClick = static () => Tell("answer", "yes"),
                SecondaryButton = "Нет",
                onSecondaryButtonClick = static () => Tell("answer", "no"),
            }
        );
        AddNullable("speed", "Скорость, если есть", new SliderModel { id = "speed", Label = "Скорость", Max = 6 }, static speed => speed.Value, tab);
        AddNullable("name", "Имя, если есть", new InputModel { id = "name", Label = "Имя" }, static name => name.Value, tab);
        menu.AddWidget(new Cameras { id = "cameras" }, tab);
    }

    private static void AddNullable<T>(string id, string label, T value, Func<T, object> read, int tab)
        where T : WidgetModel
    {
        NullableWidget<T>? widget = null;
        widget = new NullableWidget<T>(label, nullAtStart: true, value, () => Tell(id, widget?.TryGetWidget(out var found) == true ? read(found) : "none"), tab);
    }

    private void Turn(float angle)
    {
        figure.LocalAngles = new Vector3(0, angle, 0);
        Tell("turn", angle);
    }

    private static void Tell(string id, object value) => Log.Info($"{id}: {value}");
}
