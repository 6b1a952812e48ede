namespace Modules.General;

/// <summary>What the player answered when the system asked about tracking.</summary>
public enum UserAuthorizationStatus
{
    NotDetermined = 0,
    Restricted = 1,
    Denied = 2,
    Authorized = 3,
}

public interface IAtTrackingManager
{
    UserAuthorizationStatus AuthorizationStatus { get; }

    void Initialize(Action? onComplete);
}
