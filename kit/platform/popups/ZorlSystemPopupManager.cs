using System.Collections.Concurrent;

namespace Modules.General;

/// <summary>Dialogs of the system. Those without buttons are shown; no build has had the others yet, and nobody asks for them.</summary>
public static class ZorlSystemPopupManager
{
    private static readonly ConcurrentDictionary<string, Action> sendersCallback = new();
    private static bool isInitialized;

    static ZorlSystemPopupManager() =>
        Runtime.AlsoReset(static () =>
        {
            isInitialized = false;
            sendersCallback.Clear();
        });

    public static void Initialize() => isInitialized = true;

    public static void ShowPopupWithoutButtons(string? title, string? message)
    {
        CheckInitialization();
        ZorlActivity.ShowPopup(CheckText(title), CheckText(message), isCancelable: false, buttons: null, isBoldAcceptButton: false);
    }

    /// <summary>Otherwise the player could never leave it.</summary>
    public static void HidePopupWithoutButtons()
    {
        CheckInitialization();
        ZorlActivity.HidePopup();
    }

    public static void ShowPopUp(string? title, string? message, string? buttonTitle, Action? callback) => CheckInitialization();

    public static void ShowPopUpWithTwoButtons(
        string? title,
        string? message,
        string? firstButtonTitle,
        string? secondButtonTitle,
        Action? firstButtonCallback,
        Action? secondButtonCallback,
        bool isVerticalLayout,
        bool isSecondButtonBold
    ) => CheckInitialization();

    public static void CheckInitialization()
    {
        if (!isInitialized)
            throw new InvalidOperationException("ZorlSystemPopupManager: You need to Initialize() it first!");
    }

    public static string CheckText(string? value)
    {
        if (value is null)
            CustomDebug.LogWarning("Provided value is null");
        return value ?? "";
    }

    /// <summary>Keeps the callback for one call, under a key that the native side can hold.</summary>
    public static string CheckCallback(Action? callback)
    {
        if (callback is null)
            return "";
        string key = Guid.NewGuid().ToString();
        sendersCallback[key] = callback;
        return key;
    }

    /// <summary>Called by the native side.</summary>
    public static void PopUpManagerCallback(string? callbackName)
    {
        if (!string.IsNullOrEmpty(callbackName) && sendersCallback.TryRemove(callbackName, out var callback))
            callback();
    }
}
