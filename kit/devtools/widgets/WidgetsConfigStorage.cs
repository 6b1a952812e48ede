namespace UaMenu.V2;

/// <summary>Which template shows which model. All are loaded when the first widget is added.</summary>
public sealed class WidgetsConfigStorage
{
    private static WidgetsConfigStorage? instance;

    private readonly Dictionary<Type, WidgetView> templates = [];

    static WidgetsConfigStorage() => Runtime.AlsoReset(static () => instance = null);

    private WidgetsConfigStorage()
    {
        Register<AbTestModel>("AbTestWidget");
        Register<ButtonModel>("ButtonWidget");
        Register<CameraUtilitiesModel>("CameraUtilsWidget");
        Register<ColorSchemeModel>("ColorSchemeWidget");
        Register<ColorModel>("ColorWidget");
        Register<DropdownModel>("DropdownWidget");
        Register<DoubleButtonModel>("DoubleButtonWidget");
        Register<FloatInputModel>("InputWidget");
        Register<InputModel>("InputWidget");
        Register<IntInputModel>("InputWidget");
        Register<RadioModel>("RadioWidget");
        Register<SeparatorModel>("SeparatorWidget");
        Register<SliderModel>("SliderWidget");
        Register<SwitchModel>("SwitchWidget");
        Register<TransformModel>("TransformWidget");
        Register<TumblerModel>("TumblerWidget");
        Register<Vector2Model>("Vector2Widget");
        Register<Vector3Model>("Vector3Widget");
        Register<WidgetGroupModel>("WidgetGroup");
        Register<BuildInfoModel>("BuildInfoWidget");
    }

    public static WidgetsConfigStorage Instance => instance ??= new WidgetsConfigStorage();

    public static WidgetView? LoadTemplate(string path) => Assets.Load<WidgetView>(path);

    /// <summary>Another template for the same model takes the place of the first.</summary>
    public void RegisterWidget<T>(WidgetView template)
        where T : WidgetModel => templates[typeof(T)] = template;

    public WidgetView GetTemplate<T>()
        where T : WidgetModel => GetTemplate(typeof(T));

    /// <summary>A model of a caller's own looks like the one that it derives from.</summary>
    /// <exception cref="KeyNotFoundException">Nothing shows such a model.</exception>
    public WidgetView GetTemplate(Type model)
    {
        for (var type = model; type is not null; type = type.BaseType)
            if (templates.TryGetValue(type, out var template))
                return template;
        throw new KeyNotFoundException($"No template shows a {model.Name}. Register one, or look why it did not load.");
    }

    private void Register<T>(string path)
        where T : WidgetModel
    {
        // One that is missing must not take all others with it.
        if (LoadTemplate(path) is { } template)
            RegisterWidget<T>(template);
        else
            Log.Error($"The developer menu cannot show a {typeof(T).Name}: '{path}' does not load.");
    }
}
