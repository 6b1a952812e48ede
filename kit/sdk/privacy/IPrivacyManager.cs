namespace Modules.General;

/// <summary>The player's consent, and what follows from it.</summary>
public interface IPrivacyManager
{
    /// <summary>The player was asked, and may look it up in the settings.</summary>
    bool IsPrivacyButtonAvailable { get; }

    bool WasPersonalDataDeleted { get; set; }

    /// <summary>What the player reads where there is no page with terms.</summary>
    string? WordsInsteadOfTerms => null;

    /// <summary>Answers whether it succeeded, and the address.</summary>
    void GetTermsAndPolicyURI(Action<bool, string> callback);
}
