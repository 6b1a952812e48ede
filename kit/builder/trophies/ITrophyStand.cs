namespace Modules.Builder;

/// <summary>Where one kind of trophy stands.</summary>
public interface ITrophyStand
{
    Transform ObjectAnchor { get; }

    Transform CameraAnchor { get; }

    /// <summary>Switched on only while a trophy stands there.</summary>
    SceneObject FreeLookTarget { get; }
}
