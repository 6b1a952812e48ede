using Modules.Corvex.Java;

namespace Modules.General;

/// <summary>The window, as the kit calls a phone's activity. Its dialogs stand above everything, also before there is any interface.</summary>
internal sealed class NativeActivity(NativeHost host)
{
    private readonly List<Dialog> withoutButtons = [];
    private JavaProxy? visibility;

    // This copy came from no store and from no advert.
    public bool ZorlActivityIsNeedToUpdate() => false;

    public bool ZorlActivityGetIsReferrerInfoValid() => false;

    public string ZorlActivityGetReferrerScheme() => "";

    public string ZorlActivityGetReferrerInfo() => "";

    public string ZorlActivityGetReferrerString() => "";

    public void ZorlActivityProcessReferrer() { }

    /// <summary>The one report that does not come on the host's thread: whoever hears that the game goes out of sight stores things at once.</summary>
    public void ZorlActivitySetCallbackChangeVisibleState(JavaProxy callback)
    {
        if (visibility is null)
            Application.BackgroundChanged += isInBackground => visibility?.Invoke("OnCallback", [!isInBackground]);
        visibility = callback;
    }

    public void ZorlActivitySetDebugEnable(bool isEnabled) => Log.Info($"Native library: debugging is {(isEnabled ? "on" : "off")}.");

    public void ZorlActivityShowToast(string text) => Log.Info(text);

    public void ZorlActivityShowPopup(
        string title,
        string message,
        bool isCancelable,
        string?[] labels,
        JavaProxy? positive,
        JavaProxy? negative,
        JavaProxy? neutral,
        bool isBoldAcceptButton
    ) =>
        OnMain(() =>
        {
            List<DialogAnswer> answers = [];
            // From left to right as a phone shows them: the answer that is hoped for comes last.
            foreach (var (label, callback) in new[] { (labels[2], neutral), (labels[1], negative), (labels[0], positive) })
                if (label is not null)
                    answers.Add(new DialogAnswer(label, () => host.Report(callback), IsMain: isBoldAcceptButton && callback == positive));
            var dialog = Dialog.Ask(title, message, [.. answers]);
            dialog.CanBeLeft = isCancelable;
            if (answers.Count == 0)
                withoutButtons.Add(dialog);
        });

    public void ZorlActivityHidePopup() =>
        OnMain(() =>
        {
            foreach (var dialog in withoutButtons)
                if (dialog.Exists())
                    dialog.Close();
            withoutButtons.Clear();
        });

    private static void OnMain(Action action)
    {
        if (MainThread.IsCurrent)
            action();
        else
            MainThread.Post(action);
    }
}
