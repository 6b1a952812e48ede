namespace Quellan.Game;

/// <summary>Counts what flies to it out of a level.</summary>
public interface IFlyCounter
{
    /// <summary>Where on the screen things fly to, from 0 to 1.</summary>
    Vector2 FlyTarget { get; }

    /// <summary>Something is on its way.</summary>
    void Show();

    /// <summary>It has arrived.</summary>
    void Earn();
}
