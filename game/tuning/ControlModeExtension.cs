using Kvor.Services;

namespace Kvor.Tuning;

/// <summary>The sticks that the developer menu knows.</summary>
public enum InputMode
{
    None = 0,
    InvisibleStick = 1,
    VisibleStick = 2,
}

/// <summary>What the developer menu calls things.</summary>
public static class ControlModeExtension
{
    public static InputMode GetInputMode(this ControlMode controlMode) =>
        controlMode switch
        {
            ControlMode.InvisibleStick or ControlMode.AutoRotate or ControlMode.AutoRotateAndTilt => InputMode.InvisibleStick,
            ControlMode.VisibleStick => InputMode.VisibleStick,
            _ => InputMode.None,
        };

    public static string GetRussian(this ControlMode controlMode) =>
        controlMode switch
        {
            ControlMode.None => "Выключено",
            ControlMode.InvisibleStick => "Невидимый джойстик",
            ControlMode.VisibleStick => "Видимый джойстик",
            ControlMode.AutoRotate => "Автовращение",
            ControlMode.AutoRotateAndTilt => "Автовращение и автонаклон",
            _ => throw Unnamed(controlMode, nameof(controlMode)),
        };

    public static string GetRussian(this PlumberSkinType controlMode) =>
        controlMode switch
        {
            PlumberSkinType.None => "Никого",
            PlumberSkinType.Plumber => "Водопроводчик",
            PlumberSkinType.Mario => "Марио",
            PlumberSkinType.PlumberGirl => "Девушка Водопроводчик",
            PlumberSkinType.Chemist => "Химик",
            PlumberSkinType.Homeless => "Бездомный",
            PlumberSkinType.Lumberjack => "Лесник",
            PlumberSkinType.Ninja => "Ниндзя",
            PlumberSkinType.Dorvel => "Охотник за привидениями",
            PlumberSkinType.SuperPlumber => "Супер водопроводчик",
            PlumberSkinType.Robber => "Грабитель",
            PlumberSkinType.Fireman => "Пожарный",
            PlumberSkinType.Security => "Полицейский",
            PlumberSkinType.Clown => "Клоун",
            PlumberSkinType.Potter => "Поттер",
            PlumberSkinType.Harley => "Харли",
            PlumberSkinType.Joker => "Джокер",
            PlumberSkinType.Buzz => "Базз",
            PlumberSkinType.Aqua => "Аква",
            PlumberSkinType.Fallout => "Фоллаут",
            PlumberSkinType.Croft => "Крофт",
            PlumberSkinType.Catgirl => "Кошка",
            _ => throw Unnamed(controlMode, nameof(controlMode)),
        };

    public static string GetRussian(this ConnectorType controlMode) =>
        controlMode switch
        {
            ConnectorType.None => "Никого",
            ConnectorType.Default => "Стандартный",
            ConnectorType.Box => "Коробка",
            ConnectorType.Chest => "Сундук",
            ConnectorType.Diamond => "Диамант",
            ConnectorType.Frog => "Лягушка",
            ConnectorType.Burger => "Бургер",
            ConnectorType.Robot => "Робот",
            ConnectorType.Tower => "Башня",
            ConnectorType.Brain => "Мозг",
            ConnectorType.Cake => "Пирог",
            ConnectorType.Candy => "Конфетка",
            ConnectorType.Cone => "Конус",
            ConnectorType.Crown => "Корона",
            ConnectorType.Ghost => "Призрак",
            ConnectorType.Helm => "Шлем",
            ConnectorType.Mario => "Марио",
            ConnectorType.Octopus => "Осьминог",
            ConnectorType.Watermelon => "Арбуз",
            ConnectorType.Default2 => "Стандартный2",
            ConnectorType.Default3 => "Стандартный3",
            ConnectorType.Default4 => "Стандартный4",
            ConnectorType.Default5 => "Стандартный5",
            ConnectorType.Default6 => "Стандартный6",
            _ => throw Unnamed(controlMode, nameof(controlMode)),
        };

    private static ArgumentOutOfRangeException Unnamed(object value, string parameter) =>
        new(parameter, value, $"The developer menu has no name for {value}.");
}
