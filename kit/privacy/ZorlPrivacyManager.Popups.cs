using Modules.Corvex.Ioc;
using Modules.General;
using static Modules.General.ZorlAndroidButtonOnPopup.ButtonIndex;

namespace Modules.Privacy;

// The two questions.
public sealed partial class ZorlPrivacyManager
{
    private const float LeastDelay = 0.1f;

    /// <summary>Seconds after which the question comes back where the window has kept the focus.</summary>
    private const float ReadingTime = 1;

    private bool isNeedShowFirstSystemPopupOnGameFocus;

    public static event Action? OnFirstGDPRPopupReadyToShow;
    public static event Action? OnTermsOfUsePopupShow;
    public static event Action? OnTermsOfUsePopupAccept;
    public static event Action? OnTermsOfUsePopupDetails;
    public static event Action? OnConsentPopupShow;
    public static event Action? OnConsentPopupAccept;
    public static event Action? OnConsentPopupDeny;

    static ZorlPrivacyManager() =>
        Runtime.AlsoReset(static () =>
        {
            OnFirstGDPRPopupReadyToShow = OnTermsOfUsePopupShow = OnTermsOfUsePopupAccept = OnTermsOfUsePopupDetails = null;
            OnConsentPopupShow = OnConsentPopupAccept = OnConsentPopupDeny = OnPersonalDataDeletingDetect = null;
        });

    public IPrivacyPopupContentTexts PopupContentTexts { get; private set; } = new DefaultPrivacyPopupContentTexts();

    public bool TryShowWordsInsteadOfTerms(Action? whenRead = null)
    {
        if (WordsInsteadOfTerms is not { } words)
            return false;
        var read = new ZorlAndroidButtonOnPopup { label = "OK", clickCallback = whenRead is null ? null : () => OnMain(whenRead), index = Positive };
        // Whoever came from a question goes back to it.
        ZorlActivity.ShowPopup(PrivacyWords.Title, words, isCancelable: whenRead is null, [read], isBoldAcceptButton: true);
        return true;
    }

    private void ShowFirstSystemPopup()
    {
        if (!abTestPopupData.IsShowGdprPopup)
        {
            ShowSecondSystemPopup();
            return;
        }
        EventDispatcher.Dispatch(new PrivacyFirstGdprPopupReadyToShow());
        OnFirstGDPRPopupReadyToShow.Raise(this);
        Scheduler.Instance.CallMethodWithDelay(
            this,
            () =>
            {
                TermsOfUsePopupShowCount++;
                OnTermsOfUsePopupShow.Raise(this);
                Ask(SystemPopupType.First, FirstPopupTermsOfUseButtonClick, FirstPopupAcceptButtonClick);
            },
            Math.Max(ZorlPrivacySettings.AdditionalDelayBeforeFirstGDPRPopup, LeastDelay)
        );
    }

    private void FirstPopupTermsOfUseButtonClick()
    {
        TermsOfUsePopupDetailsClickCount++;
        OnTermsOfUsePopupDetails.Raise(this);
        isNeedShowFirstSystemPopupOnGameFocus = true;
        if (TryShowWordsInsteadOfTerms(ShowFirstSystemPopupAgain))
            return;
        Application.OpenAddress(ZorlPrivacySettings.TermsOfUseUri);
        Scheduler.Instance.CallMethodWithDelay(this, () => Application_OnFocus(Application.IsFocused), ReadingTime, unscaled: true);
    }

    private void Application_OnFocus(bool isFocused)
    {
        if (isFocused && WordsInsteadOfTerms is null)
            ShowFirstSystemPopupAgain();
    }

    private void ShowFirstSystemPopupAgain()
    {
        if (!isNeedShowFirstSystemPopupOnGameFocus)
            return;
        isNeedShowFirstSystemPopupOnGameFocus = false;
        ShowFirstSystemPopup();
        FetchDeviceId();
        FetchIdfa();
    }

    private void FirstPopupAcceptButtonClick()
    {
        TermsOfUsePopupAcceptClickCount++;
        OnTermsOfUsePopupAccept.Raise(this);
        ShowSecondSystemPopup();
    }

    private void ShowSecondSystemPopup()
    {
        if (abTestPopupData.IsShowGdprPopup)
        {
            ConsentPopupShowCount++;
            OnConsentPopupShow.Raise(this);
            Ask(SystemPopupType.Second, SecondPopupDenyButtonClick, SecondPopupAcceptButtonClick);
            return;
        }
        // A test has switched the questions off: what the player told the system counts.
        TakeAnswer(AtTrackingManager.Instance.AuthorizationStatus == UserAuthorizationStatus.Authorized, mayTellRefusal: false);
    }

    private void SecondPopupDenyButtonClick()
    {
        ConsentPopupDenyClickCount++;
        OnConsentPopupDeny.Raise(this);
        TakeAnswer(false);
    }

    private void SecondPopupAcceptButtonClick()
    {
        ConsentPopupAcceptClickCount++;
        OnConsentPopupAccept.Raise(this);
        TakeAnswer(true);
    }

    private void TakeAnswer(bool isConsentAvailable, bool mayTellRefusal = true)
    {
        WasPrivacyPopupsShown = true;
        IsUserConsentAvailable = isConsentAvailable;
        if (isConsentAvailable || mayTellRefusal)
            TrySendAgreement();
        TriggerInitCallback(isConsentAvailable);
    }

    private void Ask(SystemPopupType type, Action first, Action second)
    {
        var texts = PopupContentTexts.OfType(type)!;
        ZorlAndroidButtonOnPopup[] buttons =
        [
            new() { label = texts.FirstButtonText ?? "", clickCallback = () => OnMain(first), index = Neutral },
            new() { label = texts.SecondButtonText ?? "", clickCallback = () => OnMain(second), index = Positive },
        ];
        ZorlActivity.ShowPopup(texts.Header ?? "", texts.Message ?? "", isCancelable: false, buttons, isBoldAcceptButton: true);
    }
}
