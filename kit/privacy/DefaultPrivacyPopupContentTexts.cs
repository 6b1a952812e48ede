using Modules.General;

namespace Modules.Privacy;

/// <summary>The kit's own words for the two questions.</summary>
public sealed class DefaultPrivacyPopupContentTexts : PrivacyPopupContentTexts
{
    private const string Header = "Important";
    private const string Accept = "ACCEPT";

    /// <summary>They never change.</summary>
    public override event Action? OnSystemPopupsContentTextsChanged
    {
        add { }
        remove { }
    }

    public override PopupContentTexts FirstSystemPopupContentTexts { get; } =
        new(Header, "By choosing ACCEPT, I agree with the Terms of Use and Privacy Policy.", "Terms of Use", Accept);

    public override PopupContentTexts SecondSystemPopupContentTexts { get; } =
        new(
            Header,
            "Tap ACCEPT to get better experience in the game and receive personalized ads. When you tap ACCEPT, you let our ad partners to reach you with "
                + "personalized ads, delivering high quality content that is relevant to you, and process your data for this purpose. Such processing should "
                + "help to ensure the quality of relevant titles and improve experience of users.  Check out our privacy policy to know who our ad partners "
                + "are and what kind of data they process. You must be at least 16 years old to ACCEPT.",
            "Deny",
            Accept
        );
}

/// <summary>What the player reads where there is no page about it.</summary>
public static class PrivacyWords
{
    public const string Title = "TERMS & PRIVACY";

    public const string Message =
        "This game tells nobody anything about you. What you play and win is kept on this computer, and only here. "
        + "Its adverts are our own jokes: nobody watches you watch them, whatever you have answered.";

    public const string MessageWithServer =
        "What you play and win is kept on this computer. Our server learns only your answer about your data, and a few random numbers that stand for this copy of the game.";
}
