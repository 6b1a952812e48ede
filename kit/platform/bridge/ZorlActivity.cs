namespace Modules.General;

/// <summary>What the native activity offers: dialogs and toasts, whether the game can be seen, and where the player came from.</summary>
public sealed class ZorlActivity
{
    public const string METHOD_IS_NEED_TO_UPDATE = "ZorlActivityIsNeedToUpdate";
    public const string METHOD_CALLBACK_CHANGE_VISIBLE_STATE = "ZorlActivitySetCallbackChangeVisibleState";
    public const string METHOD_DEBUG_ENABLE = "ZorlActivitySetDebugEnable";
    public const string METHOD_SHOW_TOAST = "ZorlActivityShowToast";
    public const string METHOD_SHOW_POPUP = "ZorlActivityShowPopup";
    public const string METHOD_IS_REFERRER_INFO_VALID = "ZorlActivityGetIsReferrerInfoValid";
    public const string METHOD_GET_REFERRER_SCHEME = "ZorlActivityGetReferrerScheme";
    public const string METHOD_GET_REFERRER_INFO = "ZorlActivityGetReferrerInfo";
    public const string METHOD_GET_REFERRER_STRING = "ZorlActivityGetReferrerString";
    public const string METHOD_PROCESS_REFERRER = "ZorlActivityProcessReferrer";

    private static Action<bool>? callbackChangeVisibleState;

    /// <summary>A static class could not name its native one.</summary>
    private ZorlActivity() { }

    static ZorlActivity() => Runtime.AlsoReset(static () => callbackChangeVisibleState = null);

    /// <summary>The game went out of sight (false), heard at once, or came back (true), heard in the next frame.</summary>
    public static event Action<bool>? OnChangeVisibleState
    {
        add
        {
            if (callbackChangeVisibleState is null)
                ZorlAndroidJavaSingletone<ZorlActivity>.CallStatic(METHOD_CALLBACK_CHANGE_VISIBLE_STATE, ZorlAndroidJavaCallback.ProxyCallback(InvokeOnChangeVisibleState, -1));
            callbackChangeVisibleState += value;
        }
        remove => callbackChangeVisibleState -= value;
    }

    public static bool IsNeedUpdate => ZorlAndroidJavaSingletone<ZorlActivity>.CallStatic<bool>(METHOD_IS_NEED_TO_UPDATE);

    public static bool IsReferrerInfoValid => ZorlAndroidJavaSingletone<ZorlActivity>.CallStatic<bool>(METHOD_IS_REFERRER_INFO_VALID);

    public static string? ReferrerScheme => ZorlAndroidJavaSingletone<ZorlActivity>.CallStatic<string>(METHOD_GET_REFERRER_SCHEME);

    public static string? ReferrerInfo => ZorlAndroidJavaSingletone<ZorlActivity>.CallStatic<string>(METHOD_GET_REFERRER_INFO);

    public static string? ReferrerString => ZorlAndroidJavaSingletone<ZorlActivity>.CallStatic<string>(METHOD_GET_REFERRER_STRING);

    public static void ProcessReferrer() => ZorlAndroidJavaSingletone<ZorlActivity>.CallStatic(METHOD_PROCESS_REFERRER);

    public static void SetDebugEnable(bool value) => ZorlAndroidJavaSingletone<ZorlActivity>.CallStatic(METHOD_DEBUG_ENABLE, value);

    public static void ShowToast(string text) => ZorlAndroidJavaSingletone<ZorlActivity>.CallStatic(METHOD_SHOW_TOAST, text);

    /// <summary>Buttons are called back on the native side's thread. One without buttons stays until <see cref="HidePopup"/>.</summary>
    public static void ShowPopup(string title, string message, bool isCancelable, ZorlAndroidButtonOnPopup[]? buttons, bool isBoldAcceptButton)
    {
        CustomDebug.Log($"ShowPopup {title}: {message}");
        string?[] labels = new string?[3];
        object?[] proxies = new object?[3];
        foreach (var button in buttons ?? [])
        {
            int place = (int)button.index;
            if (place is < 0 or > 2)
                continue;
            labels[place] = button.label;
            proxies[place] = ZorlAndroidJavaCallback.ProxyCallback(button.clickCallback, -1);
        }
        ZorlAndroidJavaSingletone<ZorlActivity>.CallStatic(METHOD_SHOW_POPUP, title, message, isCancelable, labels, proxies[0], proxies[1], proxies[2], isBoldAcceptButton);
    }

    /// <summary>Closes the dialogs that have no buttons.</summary>
    public static void HidePopup() => ZorlAndroidJavaSingletone<ZorlActivity>.CallStatic("ZorlActivityHidePopup");

    public static void InvokeOnChangeVisibleState(bool isVisible)
    {
        if (callbackChangeVisibleState is null)
            return;
        if (isVisible)
            Scheduler.Instance.CallMethodWithDelay(Scheduler.Instance, static () => callbackChangeVisibleState.Raise(true), 0);
        else
            callbackChangeVisibleState.Raise(false);
    }
}
