namespace Modules.General;

/// <summary>One of up to three buttons of a native dialog.</summary>
public struct ZorlAndroidButtonOnPopup
{
    public enum ButtonIndex
    {
        Positive = 0,
        Negative = 1,
        Neutral = 2,
    }

    public string label;
    public Action? clickCallback;
    public ButtonIndex index;
}
