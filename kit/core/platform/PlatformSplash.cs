using System.Text;

namespace Modules.Corvex;

public enum PlatformSplashOrientation
{
    Universal = 0,
    Portrait = 1,
    Landscape = 2,
}

/// <summary>A place for a splash picture or an icon, and the picture in it.</summary>
/// <param name="serializedPropertyName">Key of the build setting that holds the picture.</param>
/// <param name="targetDevice">Number of the kind of device in the build settings.</param>
public sealed class PlatformSplash(
    string serializedPropertyName,
    string description,
    int width,
    int height,
    int targetDevice,
    PlatformSplashOrientation orientation
)
{
    public PlatformSplash(string serializedPropertyName, string description, int targetDevice, PlatformSplashOrientation orientation)
        : this(serializedPropertyName, description, 0, 0, targetDevice, orientation) { }

    public string Description => description;

    public string SerializedPropertyName => serializedPropertyName;

    public int Width => width;

    public int Height => height;

    public PlatformSplashOrientation Orientation => orientation;

    public int TargetDevice => targetDevice;

    public Texture? Texture { get; set; }

    public bool HasFixedSize => Width >= 1 && Height > 0;

    /// <summary>"Splash (1080x1920, Portrait)", without what does not apply.</summary>
    public override string ToString()
    {
        var text = new StringBuilder();
        if (!string.IsNullOrWhiteSpace(Description))
            text.Append(Description).Append(' ');
        if (HasFixedSize)
            text.Append('(').Append(Width).Append('x').Append(Height);
        if (Orientation != PlatformSplashOrientation.Universal)
            text.Append(HasFixedSize ? ", " : "(").Append(Orientation);
        if (HasFixedSize || Orientation != PlatformSplashOrientation.Universal)
            text.Append(')');
        return text.ToString();
    }
}
