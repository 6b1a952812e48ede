using UaMenu.V2;

namespace Kvor.Tuning;

public sealed class ColorsImpl : IColors, IWidgetsCreator
{
    public ColorsImpl()
    {
        ShadowColor = new ColorTumblerCombo("Цвет тени труб и шланга", Report);
        HoseFirstColor = new ColorTumblerCombo("Первый цвет шланга", Report);
        HoseSecondColor = new ColorTumblerCombo("Второй цвет шланга", Report);
        HoseThirdColor = new ColorTumblerCombo("Цвет обводки шланга", Report);
        ColorWalls = new ColorTumblerCombo("Цвет стен", Report);
    }

    public event Action<IColors>? OnUpdated;

    public ColorTumblerCombo ShadowColor { get; }
    public ColorTumblerCombo HoseFirstColor { get; }
    public ColorTumblerCombo HoseSecondColor { get; }
    public ColorTumblerCombo HoseThirdColor { get; }
    public ColorTumblerCombo ColorWalls { get; }

    public Action<bool>? OnShadowClick { get; set; }

    public bool IsShadowsDisabled
    {
        get;
        set
        {
            field = value;
            OnShadowClick.Raise(value);
        }
    }

    public bool TryGetUaShadowColor(out Color color) => ShadowColor.TryGetUaValue(out color);

    public bool TryGetUaHoseFirstColor(out Color color) => HoseFirstColor.TryGetUaValue(out color);

    public bool TryGetUaHoseSecondColor(out Color color) => HoseSecondColor.TryGetUaValue(out color);

    public bool TryGetUaHoseThirdColor(out Color color) => HoseThirdColor.TryGetUaValue(out color);

    public bool TryGetUaBackColor(out Color color) => ColorWalls.TryGetUaValue(out color);

    public void CreateWidgets(DevContent devContent, int tabIndex)
    {
        devContent.AddWidget(new ColorSchemeModel(), tabIndex);
        devContent.AddWidget(
            new TumblerModel
            {
                id = "colors.no_shadows",
                Label = "Выключить тени у труб и гофры",
                Value = IsShadowsDisabled,
                onChange = isOn => IsShadowsDisabled = isOn,
            },
            tabIndex
        );
        foreach (var combo in (ReadOnlySpan<ColorTumblerCombo>)[ShadowColor, HoseFirstColor, HoseSecondColor, HoseThirdColor, ColorWalls])
            combo.CreateWidgets(devContent, tabIndex);
    }

    private void Report() => OnUpdated.Raise(this);
}
