namespace Modules.Corvex.Ioc;

public enum ServiceContainerMode
{
    RuntimeMultiThread = 0,
}

/// <summary>How a container treats what it creates. Read whenever it is needed, so it may change while the container lives.</summary>
public sealed class ServiceContainerOptions
{
    public static ServiceContainerOptions Default { get; } = new();

    public ServiceContainerMode Mode { get; set; } = ServiceContainerMode.RuntimeMultiThread;

    /// <summary>Disposes transient services with the scope that made them. Off, they are their caller's to dispose.</summary>
    public bool CaptureDisposableTransientServices { get; set; }

    /// <summary>Lets a constructor be chosen although nothing is registered for some of its parameters: they receive nothing.</summary>
    public bool AllowToInjectDefaults { get; set; }
}
