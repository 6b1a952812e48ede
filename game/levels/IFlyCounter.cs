namespace Quellan.Game;

/// <summary>A counter to which things fly out of a level.</summary>
public interface IFlyCounter
{
    /// <summary>Where on the screen things fly to, from 0 to 1.</summary>
    Vector2 FlyTarget { get; }

    /// <summary>Something is on its way.</summary>
    void Show();

    /// <summary>It has arrived.</summary>
    void Earn();
}
