using Modules.Corvex.Ioc;

namespace Modules.General;

/// <inheritdoc cref="ISystemPopupService"/>
[InitQueueService(-300, typeof(ISystemPopupService))]
public sealed class SystemPopupService : ISystemPopupService, IInitializableService
{
    public void ShowPopupWithoutButtons(string? title, string? message) => ZorlSystemPopupManager.ShowPopupWithoutButtons(title, message);

    public void HidePopupWithoutButtons() => ZorlSystemPopupManager.HidePopupWithoutButtons();

    public void ShowPopUp(string? title, string? message, string? buttonTitle, Action? callback) =>
        ZorlSystemPopupManager.ShowPopUp(title, message, buttonTitle, callback);

    public void ShowPopUpWithTwoButtons(
        string? title,
        string? message,
        string? firstButtonTitle,
        string? secondButtonTitle,
        Action? firstButtonCallback,
        Action? secondButtonCallback,
        bool isVerticalLayout
    ) =>
        ZorlSystemPopupManager.ShowPopUpWithTwoButtons(
            title,
            message,
            firstButtonTitle,
            secondButtonTitle,
            firstButtonCallback,
            secondButtonCallback,
            isVerticalLayout,
            isSecondButtonBold: true
        );

    public void InitializeService(IServiceContainer container, Action? onComplete, Action<IInitializableService, InitializationStatus>? onError)
    {
        ZorlSystemPopupManager.Initialize();
        onComplete?.Invoke();
    }
}
