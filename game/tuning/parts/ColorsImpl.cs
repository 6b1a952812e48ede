using UaMenu.V2;

namespace Kvor.Tuning;

/// <summary>Each question gives a colour and answers whether it replaces the game's own.</summary>
public interface IColors : IUpdatable<IColors>
{
    /// <summary>Called with the new value of <see cref="IsShadowsDisabled"/>. Whoever wants to hear it adds itself to what stands there.</summary>
    Action<bool>? OnShadowClick { get; set; }

    bool IsShadowsDisabled { get; }

    bool TryGetUaShadowColor(out Color color);

    bool TryGetUaHoseFirstColor(out Color color);

    bool TryGetUaHoseSecondColor(out Color color);

    /// <summary>The hose's outline.</summary>
    bool TryGetUaHoseThirdColor(out Color color);

    bool TryGetUaBackColor(out Color color);
}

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
