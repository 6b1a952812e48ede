namespace DevMenu;

/// <summary>Shows a content as a menu over the game.</summary>
public static class DevMenuManager
{
    /// <summary>The lines of a second content stand below those of the first.</summary>
    public static void Initialize(BaseDevContent baseDevContent)
    {
        var menu = DevCanvas.Template.Instance.DevMenu;
        foreach (var widget in baseDevContent.Widgets)
            Add(menu, widget);
    }

    public static void HideDevMenu() => DevCanvas.Template.Instance.ChangeDevMenuVisibility(false);

    private static void Add(DevMenu menu, Widget description)
    {
        switch (description)
        {
            case ButtonWidget button:
                menu.AddButton(button);
                break;
            case ColorWidget color:
                menu.AddColor(color);
                break;
            case InputWidget input:
                menu.AddInputField(input);
                break;
            case SwitchWidget options:
                menu.AddSwitcher(options);
                break;
            case TumblerWidget tumbler:
                menu.AddTumbler(tumbler);
                break;
            case SeparatorWidget separator:
                menu.AddSeparator(separator);
                break;
            case SliderWidget slider:
                menu.AddSlider(slider);
                break;
            case StaticCameraPresetWidget camera:
                menu.AddCameraPreset(camera);
                break;
            case ColorSchemeWidget schemes:
                menu.AddColorScheme(schemes);
                break;
            case DropdownWidget dropdown:
                menu.AddDropdown(dropdown);
                break;
            case RadioButtonsWidget radio:
                menu.AddRadioButtons(radio);
                break;
            default:
                throw new NotImplementedException($"The menu has no view for a {description?.GetType().Name ?? "missing line"}.");
        }
    }
}
