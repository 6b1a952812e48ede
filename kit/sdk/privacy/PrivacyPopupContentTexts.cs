namespace Modules.General;

/// <summary>The two popups in which the player is asked for consent.</summary>
public enum SystemPopupType
{
    None = 0,
    First = 1,
    Second = 2,
}

/// <summary>The texts of both popups. A game registers its own under this interface.</summary>
public interface IPrivacyPopupContentTexts
{
    event Action? OnSystemPopupsContentTextsChanged;

    PopupContentTexts FirstSystemPopupContentTexts { get; }

    PopupContentTexts SecondSystemPopupContentTexts { get; }

    PopupContentTexts? OfType(SystemPopupType systemPopupType);
}

public abstract class PrivacyPopupContentTexts : IPrivacyPopupContentTexts
{
    public abstract event Action? OnSystemPopupsContentTextsChanged;

    public abstract PopupContentTexts FirstSystemPopupContentTexts { get; }

    public abstract PopupContentTexts SecondSystemPopupContentTexts { get; }

    public PopupContentTexts? OfType(SystemPopupType systemPopupType) =>
        systemPopupType switch
        {
            SystemPopupType.None => null,
            SystemPopupType.First => FirstSystemPopupContentTexts,
            SystemPopupType.Second => SecondSystemPopupContentTexts,
            _ => throw new ArgumentOutOfRangeException(nameof(systemPopupType), systemPopupType, "There is no such popup."),
        };
}
