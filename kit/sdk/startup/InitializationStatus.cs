namespace Modules.General;

/// <summary>How the start of a service went.</summary>
public enum InitializationStatus
{
    None = 0,
    Success = 1,
    Failed = 2,

    /// <summary>Reported, but the service counts as started.</summary>
    Warning = 3,
}
