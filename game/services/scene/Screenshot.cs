using System.Globalization;

namespace Kvor.Services;

/// <summary>S and C together save a picture of the screen into the player's folder.</summary>
public sealed class Screenshot : Component
{
    [Service] private IPrefsService prefs;

    private const string ScreenshotCounter = "screenshot_counter";
    private const string NameFormat = "Screenshot_{0}x{1}_{2}.png";

    private bool isTaking;

    protected override void Update()
    {
        bool isWanted = Keys.IsHeld(Key.S) && Keys.IsHeld(Key.C);
        if (isWanted && !isTaking)
            Take();
        isTaking = isWanted;
    }

    private void Take()
    {
        int number = prefs.GetInt(ScreenshotCounter, 0);
        string name = string.Format(CultureInfo.InvariantCulture, NameFormat, Screen.Width, Screen.Height, number);
        Screen.WantedPicture = Path.Combine(Folders.PersistentData, name);
        prefs.SetInt(ScreenshotCounter, number + 1);
    }
}
