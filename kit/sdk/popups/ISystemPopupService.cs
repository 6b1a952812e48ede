namespace Modules.General;

/// <summary>Popups of the system, above the game.</summary>
public interface ISystemPopupService
{
    void ShowPopupWithoutButtons(string? title, string? message);

    void HidePopupWithoutButtons();

    void ShowPopUp(string? title, string? message, string? buttonTitle, Action? callback);

    void ShowPopUpWithTwoButtons(
        string? title,
        string? message,
        string? firstButtonTitle,
        string? secondButtonTitle,
        Action? firstButtonCallback,
        Action? secondButtonCallback,
        bool isVerticalLayout
    );
}
