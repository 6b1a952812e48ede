namespace Modules.Corvex.Ioc;

/// <summary>How long an instance is shared: by the whole container, by one scope, or not at all.</summary>
public enum ServiceLifetime
{
    Singleton = 0,
    Scoped = 1,
    Transient = 2,
}
