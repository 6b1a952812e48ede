namespace Modules.General;

/// <summary>What a popup of the system says.</summary>
public sealed class PopupContentTexts
{
    public PopupContentTexts() { }

    public PopupContentTexts(string? header, string? message, string? firstButtonText, string? secondButtonText) =>
        UpdateAll(header, message, firstButtonText, secondButtonText);

    public string? Header { get; set; }
    public string? Message { get; set; }
    public string? FirstButtonText { get; set; }
    public string? SecondButtonText { get; set; }

    public void UpdateAll(string? header, string? message, string? firstButtonText, string? secondButtonText) =>
        (Header, Message, FirstButtonText, SecondButtonText) = (header, message, firstButtonText, secondButtonText);

    public PopupContentTexts WithHeader(string? header)
    {
        Header = header;
        return this;
    }

    public PopupContentTexts WithMessage(string? message)
    {
        Message = message;
        return this;
    }

    public PopupContentTexts WithFirstButtonText(string? firstButtonText)
    {
        FirstButtonText = firstButtonText;
        return this;
    }

    public PopupContentTexts WithSecondButtonText(string? secondButtonText)
    {
        SecondButtonText = secondButtonText;
        return this;
    }
}
