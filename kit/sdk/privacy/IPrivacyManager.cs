namespace Modules.General;

/// <summary>The player's consent, and what follows from it.</summary>
public interface IPrivacyManager
{
    /// <summary>The player was asked, and may look it up in the settings.</summary>
    bool IsPrivacyButtonAvailable { get; }

    bool WasPersonalDataDeleted { get; set; }

    /// <summary>Where there is no page with terms, the game says itself what it tells others. False: there is one.</summary>
    bool TryShowWordsInsteadOfTerms(Action? whenRead = null) => false;

    /// <summary>Answers whether it succeeded, and the address.</summary>
    void GetTermsAndPolicyURI(Action<bool, string> callback);
}
