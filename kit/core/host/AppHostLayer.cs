namespace Modules.Corvex.Hosting;

/// <summary>Higher layers start first and end last. Numbers between the named ones are layers too.</summary>
public enum AppHostLayer
{
    Application = 0,
    Default = Application,
    PreApplication = 10,
    PostInternal = 90,
    Internal = 100,
}
